// The fields of work know each other; only the rules' own `Action` has to step back behind the language's outside its field.
global using Game.Backend;
global using Game.Battle.Core;
global using Game.Battle.Render;
global using Game.Battle.Server;
global using Game.Content;
global using Game.I18n;
global using Game.Loadout;
global using Game.Progression;
global using Game.Shell;
global using Game.Shop;
global using Game.Storage;
global using Game.Ui;
global using Game.Util;
global using GameEngine;
global using Action = System.Action;
global using static Game.I18n.Lookup._;
