using Toybox;
using Toybox.Examples;

World.Start();
Log.Written += line => Console.Error.WriteLine(line.Trace is null ? line.Text : $"{line.Text}\n{line.Trace}");
Examples.Register();

string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var at && at + 1 < args.Length ? args[at + 1] : null;

if (args.Contains("--scenes"))
{
    foreach (string name in Scenes.Names) Console.WriteLine(name);
    return 0;
}
if (Option("--scene") is not { } scene || !Scenes.Knows(scene))
{
    Console.Error.WriteLine("Name a scene that --scenes lists.");
    return 2;
}
Scenes.Load(scene);
World.Run(float.Parse(Option("--after") ?? "1"));
if (Option("--shot") is { } shot) Photo.Save(shot, Quality.High);
return 0;
