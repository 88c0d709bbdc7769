namespace Toybox.Engine.Tests;

public sealed class AnimatorTriggerTests
{
    readonly Animator animator = AnimatedToy.Create();

    [Fact]
    public void Trigger_stays_set_until_a_state_consumes_it()
    {
        animator.IsEnabled = false;
        animator.SetTrigger("Wave");
        World.Simulate(1);

        animator.IsEnabled = true;
        World.Step();
        Assert.True(animator.IsInState("Waving"));

        World.Simulate(.25f);
        Assert.Equal(90, animator.Require(Joint.ArmRight).LocalEulerAngles.Z, .1f);

        World.Simulate(.3f);
        Assert.True(animator.IsInState("Resting"));
    }

    [Fact]
    public void Trigger_and_conditions_select_the_first_matching_state()
    {
        animator.SetBool("IsSitting", true);
        animator.SetTrigger(Animator.Hash("Wave"));

        World.Step();

        Assert.True(animator.IsInState("Sitting-Waving"));
    }

    [Fact]
    public void Trigger_has_no_effect_after_a_reset()
    {
        animator.SetTrigger("Fall");
        animator.ResetTrigger("Fall");

        World.Simulate(1);

        Assert.True(animator.IsInState("Resting"));
    }
}
