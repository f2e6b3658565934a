using App.Bench;
using App.Gallery;
using App.Play;
using GameEngine;

GameLoop.TakeThread();
Device.UseCulture();
EngineConsole.Written += (kind, text, error) =>
    (kind == ConsoleKind.Message ? Console.Out : Console.Error).WriteLine(error == null ? text : $"{text}: {error}");

return args switch
{
    ["bench", .. var rest] => BenchCommand.Run(rest.FirstOrDefault()),
    ["gallery", .. var rest] => GalleryCommand.Run(rest),
    [] or ["--data", ..] => PlayCommand.Run(args),
    _ => Usage(),
};

static int Usage()
{
    Console.Error.WriteLine("drovik [--data FOLDER]\ndrovik bench [NAME]\ndrovik gallery NAME [--shot FILE] [--size WIDTHxHEIGHT]");
    return 2;
}
