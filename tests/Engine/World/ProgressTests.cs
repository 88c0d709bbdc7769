namespace Toybox.Engine.Tests;

public sealed class ProgressTests
{
    readonly Actor actor = Actor.AddToNewWorld();

    [Fact]
    public void Progress_is_reported_every_frame_up_to_1()
    {
        actor.RunCoroutine(actor.LogAfter(actor.Over(2.5f * Time.FrameSeconds, LogProgress), "end"));
        Assert.Equal(["0"], actor.events);

        World.Simulate(3 * Time.FrameSeconds);
        Assert.Equal(["0", "0.4", "0.8", "1", "end"], actor.events);
    }

    [Fact]
    public void Progress_without_a_duration_ends_at_once()
    {
        actor.RunCoroutine(actor.LogAfter(actor.Over(0, LogProgress), "end"));

        Assert.Equal(["1", "end"], actor.events);
    }

    [Fact]
    public void Next_progress_begins_in_the_frame_in_which_the_previous_one_ends()
    {
        actor.RunCoroutine(PlayInSequence());
        World.Simulate(3 * Time.FrameSeconds);

        Assert.Equal(["0", "0.4", "0.8", "1", "steps", "1", "0"], actor.events);

        IEnumerator<Wait> PlayInSequence()
        {
            yield return actor.Over(2.5f * Time.FrameSeconds, LogProgress);
            yield return Wait.For(PlaySteps());
            yield return actor.Over(1, LogProgress);
        }

        IEnumerator<Wait> PlaySteps()
        {
            actor.events.Add("steps");
            yield return actor.Over(0, LogProgress);
        }
    }

    [Fact]
    public void Progress_ends_as_soon_as_its_condition_is_false()
    {
        bool isHeld = true;
        actor.RunCoroutine(actor.LogAfter(actor.Over(1, LogProgress, asLongAs: () => isHeld), "end"));
        Assert.Equal(["0"], actor.events);

        isHeld = false;
        World.Step();
        Assert.Equal(["0", "end"], actor.events);
    }

    [Fact]
    public void New_progress_with_the_same_reference_replaces_the_previous_one()
    {
        Coroutine? fade = null;

        actor.Over(ref fade, seconds: 1, _ => actor.events.Add("old"));
        actor.Over(ref fade, seconds: 0, LogProgress, () => actor.events.Add("done"));
        World.Simulate(.2f);

        Assert.Equal(["old", "1", "done"], actor.events);
    }

    [Fact]
    public void New_delayed_call_with_the_same_reference_replaces_the_previous_one()
    {
        Coroutine? fade = null;
        // The reference may point to a coroutine that has already ended.
        actor.Over(ref fade, seconds: 0, static _ => { });

        actor.After(ref fade, seconds: .1f, () => actor.events.Add("never"));
        actor.After(ref fade, seconds: .1f, () => actor.events.Add("later"));
        World.Simulate(.2f);

        Assert.Equal(["later"], actor.events);
    }

    void LogProgress(float progress) => actor.events.Add($"{progress:0.##}");
}
