using Xunit.v3;

[assembly: AssemblyFixture(typeof(TestIsolation))]

/// <summary>
/// Resets the world and provides an empty data folder before each test, so that tests can run in any order. Prepare a test in the
/// constructor of its class, because static constructors run only once.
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
