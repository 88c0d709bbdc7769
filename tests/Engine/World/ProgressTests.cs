namespace Toybox.Engine.Tests;

public sealed class ProgressTests
{
    readonly Actor actor = Actor.AddToNewWorld();

    [Fact]
    public void Progress_is_reported_every_frame_and_can_be_awaited()
    {
        bool isHeld = true;
        actor.RunCoroutine(Play());
        Assert.Equal(["0"], actor.events);

        World.Simulate(3f / 60);
        Assert.Equal(["0", "0.4", "0.8", "1", "steps", "1", "0"], actor.events);

        isHeld = false;
        World.Step();
        Assert.Equal(["end"], actor.events[7..]);

        void LogProgress(float progress) => actor.events.Add($"{progress:0.##}");

        IEnumerator<Wait> Play()
        {
            yield return actor.Over(2.5f / 60, LogProgress);
            yield return Wait.For(Inner());
            yield return actor.Over(1, LogProgress, asLongAs: () => isHeld);
            actor.events.Add("end");
        }

        IEnumerator<Wait> Inner()
        {
            actor.events.Add("steps");
            yield return actor.Over(0, LogProgress);
        }
    }

    [Fact]
    public void New_call_with_the_same_reference_replaces_the_previous_one()
    {
        Coroutine? fade = null;

        actor.Over(ref fade, seconds: 1, _ => actor.events.Add("old"));
        actor.Over(ref fade, seconds: 0, progress => actor.events.Add($"{progress}"), () => actor.events.Add("done"));
        actor.After(ref fade, seconds: .1f, () => actor.events.Add("never"));
        actor.After(ref fade, seconds: .1f, () => actor.events.Add("later"));
        World.Simulate(.2f);

        Assert.Equal(["old", "1", "done", "later"], actor.events);
    }
}
