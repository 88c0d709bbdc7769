namespace Toybox.Engine.Tests;

public sealed class AnimatorStateTests
{
    readonly Animator animator = AnimatedToy.Create();

    [Fact]
    public void Parameters_select_the_state()
    {
        Assert.True(animator.IsInState("Resting"));
        Assert.Equal(1, animator.Require(Joint.Body).LocalPosition.Y);

        animator.SetFloat("Speed", 1);
        World.Step();
        Assert.True(animator.IsInState(Animator.Hash("Walking")));

        World.Simulate(.6f);
        Assert.Equal(.62f, animator.GetProgress(), .02f);
        Assert.Equal(0, animator.Require(Joint.Body).LocalPosition.Y);

        animator.SetFloat("Speed", 0);
        World.Step();
        Assert.True(animator.IsInState("Resting"));
    }

    [Fact]
    public void Named_transition_is_reported_while_it_blends()
    {
        animator.SetFloat("Speed", 1);
        World.Step();
        Assert.True(animator.IsTakingTransition("Setting off"));
        Assert.True(animator.IsTakingTransition(Animator.Hash("Setting off")));

        World.Simulate(.6f);
        Assert.False(animator.IsInTransition());
        Assert.False(animator.IsTakingTransition("Setting off"));
    }

    [Fact]
    public void Copied_animators_are_independent()
    {
        var copy = animator.Object.Copy().Get<Animator>()!;

        copy.SetTrigger("Wave");
        World.Simulate(.3f);

        Assert.True(copy.IsInState("Waving"));
        Assert.True(animator.IsInState("Resting"));
        Assert.Equal(0, animator.Require(Joint.ArmRight).LocalEulerAngles.Z, .1f);
        Assert.Equal(90, copy.Require(Joint.ArmRight).LocalEulerAngles.Z, .1f);
    }
}
