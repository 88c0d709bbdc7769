using Xunit.v3;

[assembly: AssemblyFixture(typeof(TestIsolation))]

/// <summary>
/// Resets the world and gives each test an empty data folder, so that tests can run in any order. Set up what a test needs in the
/// constructor of its class: static constructors run only once.
/// </summary>
public sealed class TestIsolation : INotifyTestLifecycle
{
    readonly string folder = Files.DataFolder;
    int testCount;

    public void OnTestStarting(IXunitTest test)
    {
        World.Reset();
        testCount++;
        Files.DataFolder = Path.Combine(folder, $"{testCount}");
    }

    public void OnTestFinished(IXunitTest test) { }
}
