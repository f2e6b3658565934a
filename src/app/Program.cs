using App.Bench;
using App.Gallery;
using GameEngine;

GameLoop.TakeThread();
Device.UseCulture();
EngineConsole.Written += (kind, text, error) =>
    (kind == ConsoleKind.Message ? Console.Out : Console.Error).WriteLine(error == null ? text : $"{text}: {error}");

return args switch
{
    ["bench", .. var rest] => BenchCommand.Run(rest.FirstOrDefault()),
    ["gallery", .. var rest] => GalleryCommand.Run(rest),
    _ => Usage(),
};

static int Usage()
{
    Console.Error.WriteLine("drovik bench [NAME]\ndrovik gallery NAME [--shot FILE] [--size WIDTHxHEIGHT]");
    return 2;
}
