using Mobbi.LifeCycle;

namespace Toybox.Framework.Tests;

public sealed class LifeCycleTests
{
    public LifeCycleTests() => World.Start();

    [Fact]
    public void Pause_and_resume_are_reported_once_each_by_whichever_source_is_first()
    {
        var events = new List<string>();
        var lifeCycle = LifeCycleService.Instance;

        lifeCycle.OnMessage("DidEnterBackground");
        lifeCycle.OnDidEnterBackground += () => events.Add("gone");
        lifeCycle.OnWillEnterForeground += () => events.Add("back");
        World.SetPaused(true);
        World.SetPaused(false);
        lifeCycle.OnMessage("DidEnterBackground");
        lifeCycle.OnMessage("didenterbackground");
        lifeCycle.OnMessage("WillEnterForeground");

        Assert.Equal(["gone", "back", "gone", "back"], events);
    }
}
