using Xunit.MicrosoftTestingPlatform;
using Xunit.Runner.InProc.SystemConsole;

/// <summary>
/// Entry point of every test project, for direct runs and for <c>dotnet test</c>. It replaces the generated entry point, whose code depends
/// on the folder, so that builds are the same in every work tree.
/// </summary>
static class TestProgram
{
    static Task<int> Main(string[] args) => args.Contains("--server")
        ? TestPlatformTestFramework.RunAsync(args, SelfRegisteredExtensions.AddSelfRegisteredExtensions) : ConsoleRunner.Run(args);
}
