using Xunit.MicrosoftTestingPlatform;
using Xunit.Runner.InProc.SystemConsole;

/// <summary>
/// Where the tests begin, by themselves or for "dotnet test". What would be written in place of this differs from folder to folder.
/// </summary>
static class TestProgram
{
    static Task<int> Main(string[] args) => args.Contains("--server")
        ? TestPlatformTestFramework.RunAsync(args, SelfRegisteredExtensions.AddSelfRegisteredExtensions) : ConsoleRunner.Run(args);
}
