namespace Toybox.Engine.Tests;

public sealed class SimultaneousTriggerTests
{
    readonly Animator animator = AnimatedToy.Create();

    [Fact]
    public void Triggers_set_in_the_same_frame_are_consumed_one_after_the_other()
    {
        var log = new List<string>();
        animator.StateEntered += state => log.Add(state.Name);
        animator.SetTrigger("Wave");
        animator.SetTrigger("Fall");
        World.Simulate(.1f);
        Assert.Equal(["Falling", "Waving"], log);

        // The first trigger restarts the current state, and the second one starts another state afterwards.
        animator.SetTrigger("Fall");
        World.Step();
        animator.SetTrigger("Fall");
        animator.SetTrigger("Wave");
        World.Simulate(.1f);
        Assert.True(animator.IsInState("Waving"));
    }
}
