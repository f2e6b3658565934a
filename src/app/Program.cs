/*
 * Sets up the process, then starts the game or rejects unknown arguments.
 */
using App;
using Game.Battle.Server;

Startup.InitializeProcess();
if (args is [] or ["--data" or ServerSettings.ArgsKey, ..]) return PlayCommand.Run(args);
Console.Error.WriteLine("drovik [--data FOLDER] [-settings FILE]");
return 2;
