using Quillmark.Core;

namespace Toybox.Core.Tests;

/// <summary>Test double for the app's loader that records its steps and can be made to fail.</summary>
sealed class TestLoader : GameLoader<TestLoader>
{
    public static bool failsInSetup;
    public static readonly List<string> steps = [];

    protected override void AppSetup()
    {
        steps.Add("app");
        if (failsInSetup) throw new InvalidOperationException("No app today");
    }

    protected override void InitRemoteServices(string message) => steps.Add($"remote{message}");

    protected override void OnSceneChange() => steps.Add("scene");
}
