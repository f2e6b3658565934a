using App;

Startup.InitializeProcess();
if (args is [] or ["--data", ..]) return PlayCommand.Run(args);
Console.Error.WriteLine("drovik [--data FOLDER]");
return 2;
