namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of delayed and timed actions. Records their calls.</summary>
public abstract class TimedActionTestBase
{
    protected sealed class Actor : Component;

    protected readonly List<string> events = [];
    protected readonly Actor actor;

    protected TimedActionTestBase()
    {
        World.Start();
        actor = new SceneObject(name: "Actor").Add<Actor>();
    }

    protected void LogProgress(float progress) => events.Add($"{progress:0.##}");

    protected void LogDone() => events.Add("done");
}
