/**
 * What the records of each table look like, so that a look-up by table name is typed. The file of
 * every decoder adds its own table; the tables here have none and keep their column names.
 */
export interface TplRecords {
  mydb_sharedStr_internaltbl: { str: string };
  mydb_playername_tbl_utf8: { 字库标志: string; 字库内容_su8: string };
  mydb_jiban_tbl: { name: string };
  mydb_moxingcengji_tbl: Record<string, string>;
}
