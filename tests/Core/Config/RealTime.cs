namespace Toybox.Core.Tests;

static class RealTime
{
    /// <summary>Advances the game in real time until a condition is true. Used to wait for work on other threads.</summary>
    public static void WaitUntil(Func<bool> condition)
    {
        var deadline = DateTime.UtcNow.AddSeconds(LocalServer.TimeoutSeconds);
        while (!condition())
        {
            World.Step();
            Assert.True(DateTime.UtcNow < deadline, "The condition has not become true in time.");
            Thread.Sleep(1);
        }
    }
}
