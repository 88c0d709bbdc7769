using static Toybox.AnimatorState;
using static Toybox.Engine.Tests.ToyAnimations;

namespace Toybox.Engine.Tests;

public sealed class AnimatorEventTests
{
    readonly Animator animator = AnimatedToy.Create();

    [Fact]
    public void Clip_events_and_state_changes_are_reported()
    {
        var clipEvents = animator.Object.Add<ClipEventLog>();
        var log = new List<string>();
        var eventNumbers = new List<float>();
        animator.StateEntered += state => log.Add("in " + state.Name);
        animator.StateExited += state => log.Add("out " + state.Name);
        animator.ClipEventReached += clipEvent => eventNumbers.Add(clipEvent.Number);

        animator.SetFloat("Speed", 1);
        World.Simulate(2);

        Assert.Equal([0, 2, 0, 2], eventNumbers);
        Assert.Equal(["Left", "Right", "Left", "Right"], clipEvents.events);
        Assert.Equal(["out Resting", "in Walking"], log);
    }

    [Fact]
    public void Number_of_steps_per_second_is_limited_at_high_speed()
    {
        var layer = new AnimatorLayer("Body", Else(walk with { Gait = new(rest) }) with { SpeedParameter = "Speed" });
        animator.Controller = new("Runner", layer) { Floats = ["Speed"] };
        animator.SetFloat("Speed", 60);
        var clipEvents = animator.Object.Add<ClipEventLog>();

        World.Simulate(1);

        Assert.InRange(clipEvents.events.Count, 6, 8);
    }
}
