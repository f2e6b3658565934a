// Only what every file needs is global. Feature areas import each other file by file, so a new dependency shows in the diff.
global using Game.I18n;
global using Game.Util;
global using GameEngine;
// The rules have an `Action` of their own, which must not hide the delegate where they are imported.
global using Action = System.Action;
global using static Game.I18n.Lookup._;
