namespace Toybox.Engine.Tests;

public sealed class CoroutineTests
{
    readonly Actor actor = Actor.AddToNewWorld();

    [Fact]
    public void First_step_runs_immediately_and_the_others_once_per_frame()
    {
        actor.RunCoroutine(Count(3));
        Assert.Equal(["0"], actor.events);

        World.Step();
        Assert.Equal(["0", "1"], actor.events);

        World.Step();
        World.Step();
        World.Step();
        Assert.Equal(["0", "1", "2", "end"], actor.events);

        IEnumerator<Wait> Count(int to)
        {
            for (int i = 0; i < to; i++)
            {
                actor.events.Add($"{i}");
                yield return Wait.NextFrame;
            }
            actor.events.Add("end");
        }
    }

    [Fact]
    public void Frame_end_comes_after_all_late_updates()
    {
        actor.RunCoroutine(actor.LogAfter(Wait.EndOfFrame, "end"));
        var late = new SceneObject(name: "Late").Add<LateUpdater>(late => late.events = actor.events);

        World.Step();

        Assert.Equal(["late", "end"], actor.events);
        Assert.True(late.IsActiveAndEnabled);
    }

    sealed class LateUpdater : Component
    {
        public List<string> events = [];

        protected override void OnLateUpdate() => events.Add("late");
    }
}
