using Forge;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var commands = Types.OneOfEach<Command>().OrderBy(command => command.Name, StringComparer.Ordinal).ToList();
var asked = commands.Find(command => command.Name == args.FirstOrDefault());
if (asked is null)
{
    if (args.Length > 0) Console.Error.WriteLine($"forge: there is no command '{args[0]}'");
    Console.WriteLine("forge COMMAND, with one of these:");
    foreach (var command in commands) Console.WriteLine($"  {$"{command.Name} {command.Options}",-44} {command.What}");
    return args.Length > 0 ? 2 : 0;
}
if (args.Skip(1).FirstOrDefault(word => word.StartsWith("--") && !asked.Options.Split(' ', '[', ']').Contains(word)) is { } unknown)
{
    Console.Error.WriteLine($"forge {asked.Name}: there is no option {unknown}, only {asked.Options}");
    return 2;
}
try { return asked.Run(new Arguments(args[1..])); }
catch (ContentException error)
{
    Console.Error.WriteLine($"forge {asked.Name}: {error.Message}");
    return 1;
}
