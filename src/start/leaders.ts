/*
 * Ties bundle keys to functions that build the matching leader from a BundleContext. Nothing is
 * made when the table is read: an entry runs only once an activator calls it with the context of
 * its bundle. Two entries do more than construct. The render one also hands over a factory for its
 * screens, and the resource one first sets up the shared loader and the framework's properties.
 */
import { create, loader } from '#engine';
import { BRYAvatar } from '#src/game/bry/avatar/BRYAvatar';
import { BRYBootstrap } from '#src/game/bry/bootstrap/BRYBootstrap';
import { BRYDemo } from '#src/game/bry/demo/BRYDemo';
import { LogicLeader } from '#src/game/bry/logic/LogicLeader';
import { BRYMap } from '#src/game/bry/map/BRYMap';
import { NetConnectLeader } from '#src/game/bry/netconnection/NetConnectLeader';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { DisplayMaster } from '#src/game/display/master/DisplayMaster';
import { ProgramModules } from '#src/game/resource/loader/ProgramModules';
import { ResLeader } from '#src/game/resource/loader/ResLeader';
import { urlPatterns, urlProperty } from '#src/game/resource/loader/urlPatterns';
import { ResVersions } from '#src/game/resource/utils/ResVersions';
import { RenderProxy } from '#src/gamePlay/proxys/renderImpl/RenderProxy';
import { LoginLeader } from '#src/login/LoginLeader';
import type { Bundle } from '#src/vemo/framework/Bundle';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { underFolder } from '#src/vemo/tools/underFolder';

/** Makes the leader of each bundle, by the name that the framework's environment gives it. */
export const leaders: { readonly [bundle: string]: (context: BundleContext) => Bundle } = {
  'game.bry.avatar': (context) => create(BRYAvatar, context),
  'game.bry.bootstrap': (context) => create(BRYBootstrap, context),
  'game.bry.demo': (context) => create(BRYDemo, context),
  'game.bry.logic': (context) => create(LogicLeader, context),
  'game.bry.login': (context) => create(LoginLeader, context, 10),
  'game.bry.map': (context) => create(BRYMap, context),
  'game.bry.netconnection': (context) => create(NetConnectLeader, context, 10),
  'game.bry.render': (context) => create(BRYRender, context, 0, makeScreens),
  'game.display.master': (context) => create(DisplayMaster, context),
  'game.resource.loader': makeResourceLeader,
};

/** The split edition brings screens of its own. */
function makeScreens(): RenderProxy {
  // The lookup waits until the screens are made, so a module that has run by then can still supply
  // its class; RenderProxy is the fallback.
  const ProxyClass = ProgramModules.classOf('RenderProxy', RenderProxy);
  return new ProxyClass();
}

/**
 * The loader and the properties are set before the leader is created, so they are ready even if
 * its constructor reads them.
 */
function makeResourceLeader(context: BundleContext): ResLeader {
  // Read once, here: a later change of the property does not reach the loader.
  loader.basePath = underFolder(context.getText('system.res'), '');
  // Handed over as a bare function, so it cannot count on ResVersions being its this.
  loader.formatUrl = ResVersions.format;
  for (const [type, pattern] of Object.entries(urlPatterns)) {
    // Properties belong to the framework, not to this context, so other bundles can read the
    // patterns too.
    context.setProperty(urlProperty(type), pattern);
  }
  return create(ResLeader, context);
}
