using System.Diagnostics;
using Mobbi;
using Quillmark.Device;
using Quillmark.Device.Utils;
using Toybox;
using Toybox.Game;

long startTimestamp = Stopwatch.GetTimestamp();
CommandLine options;
try { options = ReadOptions(); }
catch (FormatException error)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}

Log.LineWritten += ConsoleLog.Print;
// The log file is kept after a crash, so that parents can send it.
AppDomain.CurrentDomain.UnhandledException += static (_, error) => Log.Exception((Exception)error.ExceptionObject);
var (width, height) = options.Size ?? (1280, 720);
Screen.Resize(width, Screen.GetVisibleHeight(width, height));
if (options.Link is { } link) World.Started += () => DeepLinks.LaunchLink = link;
// Desktop computers have no haptic feedback.
MobileDevice.HapticsFactory = static () => static () => { };
MobbiGameLoader.RegisterServices();
int seed = options.Seed ?? 1;

return options switch
{
    { ShowsHelp: true } => ShowHelp(),
    { ListsScenes: true } => ListScenes(),
    { RunsSoakTest: true } => RunSoakTest(),
    { RunsBenchmark: true } => RunBenchmark(),
    { RunsIdleTest: true } => RunIdleTest(),
    { ListsSimilarSounds: true } => SoundReports.ListSimilar(),
    { SoundFolder: { } folder } => SoundReports.WriteFiles(folder, options.SoundNames),
    { ScreenshotPath: { } path } => TakeScreenshot(path),
    { SimulatedPlaySeconds: { } seconds } => SimulatePlay(seconds),
    _ => AppSession.Run(options.Scene!, options),
};

// Parses the command-line arguments. Also registers all scenes, to check the name of a requested scene.
CommandLine ReadOptions()
{
    var requested = CommandLine.Parse(args);
    SceneRegistration.Register();
    if (requested.RunsSoakTest || requested.Scene is not { } scene) return requested;
    if (!Scenes.IsRegistered(scene)) throw new FormatException($"There is no scene \"{scene}\"; --scenes lists them.");
    // The benchmark and the idle test resolve entry scenes themselves. A second call would lose the requested sub-scene.
    bool resolvesScene = !requested.RunsBenchmark && !requested.RunsIdleTest;
    return resolvesScene ? requested with { Scene = PlaySet.PrepareEntryScene(scene) } : requested;
}

static int ShowHelp()
{
    Console.WriteLine(CommandLine.Help);
    return 0;
}

static int ListScenes()
{
    foreach (string name in SceneRegistration.GetSceneNames()) Console.WriteLine(name);
    return 0;
}

int RunSoakTest()
{
    SoakTest.Run(options.Quality ?? Quality.Low, seed);
    return 0;
}

int RunBenchmark()
{
    Benchmark.Run(GetSelectedScenes(), options.Quality ?? Quality.Low, seed, startTimestamp);
    return 0;
}

int RunIdleTest()
{
    IdleTest.Run(GetSelectedScenes(), seed);
    return 0;
}

int SimulatePlay(float seconds)
{
    var report = TouchFuzzer.Play(options.Scene!, seconds, seed);
    Console.WriteLine(report);
    return report.HasPassed ? 0 : 1;
}

IReadOnlyList<string> GetSelectedScenes() => options.Scene is { } selected ? [selected] : SceneRegistration.GetSceneNames();

int TakeScreenshot(string path)
{
    using var capture = new ScreenCapture(options.Quality ?? Quality.High);
    World.Start(seed);
    Scenes.Load(options.Scene!);
    World.Simulate(options.DelaySeconds);
    // The loading screen may still be visible in the first frames.
    while (Scenes.IsLoading) World.Step();
    capture.Save(path);
    World.End();
    return 0;
}
