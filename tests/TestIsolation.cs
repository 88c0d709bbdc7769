using Xunit.v3;

[assembly: AssemblyFixture(typeof(TestIsolation))]

/// <summary>
/// Each test begins with no world, nothing stored and nothing registered. So tests pass in any order, and that order differs from folder to
/// folder. What a test needs, its constructor makes; a static one runs only once.
/// </summary>
public sealed class TestIsolation : INotifyTestLifecycle
{
    readonly string folder = Files.Folder;
    int count;

    public void OnTestStarting(IXunitTest test)
    {
        World.Reset();
        Files.Folder = Path.Combine(folder, $"{++count}");
    }

    public void OnTestFinished(IXunitTest test) { }
}
