using System.Diagnostics;
using Mobbi;
using Quillmark.Device;
using Quillmark.Device.Utils;
using Toybox;
using Toybox.Game;
using Toybox.Toys.Sounds;

long began = Stopwatch.GetTimestamp();
CommandLine wish;
try
{
    wish = CommandLine.Read(args);
    SceneRegistration.Register();
    if (wish.Scene is { } asked && !wish.Tours && !Scenes.IsRegistered(asked))
        throw new FormatException($"There is no scene \"{asked}\"; --scenes lists them.");
    // The bench finds its own way to each scene; a second asking would forget the place.
    if (wish is { Scene: { } name, Measures: false, Idles: false }) wish = wish with { Scene = PlaySet.EntrySceneFor(name) };
}
catch (FormatException error)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}

Log.Written += ConsoleLog.Print;
// The log file is kept after a crash, so that parents can send it.
AppDomain.CurrentDomain.UnhandledException += static (_, what) => Log.Exception((Exception)what.ExceptionObject);
Screen.Resize(wish.Size.Width, Screen.HeightIn(wish.Size.Width, wish.Size.Height));
if (wish.Link is { } link) World.Started += () => DeepLinks.LaunchLink = link;
// A computer has nothing that ticks under the finger.
MobileDevice.FindHaptics = static () => static () => { };
MobbiGameLoader.Install();
int seed = wish.Seed ?? 1;

if (wish.NeedsHelp) Console.WriteLine(CommandLine.Help);
else if (wish.ListsScenes)
    foreach (string name in SceneRegistration.Names()) Console.WriteLine(name);
else if (wish.Tours) SoakTest.Run(wish.Quality ?? Quality.Low, seed);
else if (wish.Measures) Benchmark.Run(wish.Scene is { } one ? [one] : SceneRegistration.Names(), wish.Quality ?? Quality.Low, seed, began);
else if (wish.Idles) Idle.Run(wish.Scene is { } left ? [left] : SceneRegistration.Names(), seed);
else if (wish.Sounds is { } folder)
{
    // Play sets bring sounds of their own.
    Scenes.ResolveAllLazy();
    if (folder != "") SoundFiles.Write(folder, wish.SoundNames);
    else
    {
        Console.WriteLine("Names that sound alike, whatever their pitch, loudness and length.");
        Console.WriteLine($"From {SimilarSounds.Alike} on they must mean the same.");
        foreach (var pair in SimilarSounds.Find(.9)) Console.WriteLine(pair);
    }
}
else if (wish.Shot is { } shot)
{
    using var photo = new ScreenCapture(wish.Quality ?? Quality.High);
    World.Start(seed);
    Scenes.Load(wish.Scene!);
    World.Run(wish.After);
    // The first frames only lead to what is worth a picture.
    while (Scenes.IsLoading) World.Step();
    photo.Save(shot);
    World.End();
}
else if (wish.Child is { } seconds)
{
    var report = TouchFuzzer.Play(wish.Scene!, seconds, seed);
    Console.WriteLine(report);
    return report.IsGood ? 0 : 1;
}
else if (wish.Scene is { } scene)
{
    // Only the app itself is limited to one instance. Single scenes, opened with --scene, can run side by side.
    bool isApp = scene == Mobbi.UI.PreloadScreen.SceneName;
    using var copy = isApp ? OnlyCopy.Claim(wish.Link ?? "") : null;
    if (isApp && copy is null)
    {
        Console.WriteLine("Toybox is already running.");
        return 0;
    }
    copy?.Called += static link =>
    {
        if (link != "") DeepLinks.Deliver(link);
    };
    try { GameLoop.Run("Toybox", Begin, wish.Quality, wish.HasSize, copy); }
    catch (InvalidOperationException error)
    {
        Console.Error.WriteLine(error.Message);
        Window.Complain("Toybox", error.Message);
        return 1;
    }

    void Begin()
    {
        // In a window no day is like the last one.
        World.Start(wish.Seed ?? Random.Shared.Next(), headless: false);
        FrontEnd.BeginWith(scene);
    }
}
return 0;
