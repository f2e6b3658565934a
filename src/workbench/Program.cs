/*
 * Initializes the process, then hands the remaining words to the chosen command, whose result
 * becomes the exit code; anything else gives 2.
 */
using App;
using Workbench.Bench;
using Workbench.Gallery;

Startup.InitializeProcess();
return args switch
{
    ["bench", .. var rest] => BenchCommand.Run(rest.FirstOrDefault()),
    ["gallery", .. var rest] => GalleryCommand.Run(rest),
    _ => Usage(),
};

static int Usage()
{
    Console.Error.WriteLine("workbench bench [NAME]\nworkbench gallery NAME [--shot FILE] [--size WIDTHxHEIGHT]");
    return 2;
}
