/**
 * Equality that converts between texts and numbers, as table filters and tags need it.
 * This is the only place of the code base that compares loosely.
 */
export function looseEquals(a: unknown, b: unknown): boolean {
  // biome-ignore lint/suspicious/noDoubleEquals: conversion is the purpose
  return a == b;
}
