using App.Bench;

return args switch
{
    ["bench", .. var rest] => BenchCommand.Run(rest.FirstOrDefault()),
    _ => Usage(),
};

static int Usage()
{
    Console.Error.WriteLine("drovik bench [NAME]");
    return 2;
}
