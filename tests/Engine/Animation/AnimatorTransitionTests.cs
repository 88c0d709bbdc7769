using static Toybox.AnimatorState;
using static Toybox.Engine.Tests.ToyAnimations;

namespace Toybox.Engine.Tests;

public sealed class AnimatorTransitionTests
{
    readonly Animator animator = AnimatedToy.Create();

    [Fact]
    public void Transition_can_wait_for_the_end_of_the_clip()
    {
        var layer = new AnimatorLayer("All", Else(walk), OnRequest(fall), OnRequest(wave))
        {
            Transitions =
            [
                new("Next", "Walking", "Falling") { WaitsForClipEnd = true },
                new("Last", "Falling", "Waving") { Condition = "IsLate" },
            ],
        };
        animator.Controller = new("Door", layer) { Bools = ["IsLate = 1"] };

        World.Simulate(.9f);
        Assert.True(animator.IsInState("Walking"));

        World.Simulate(.15f);
        Assert.True(animator.IsInState("Waving"));
    }

    [Fact]
    public void End_condition_must_become_true_after_the_state_has_begun()
    {
        animator.SetBool("IsIdle", true);
        animator.SetTrigger("Fall");

        World.Simulate(3);
        Assert.True(animator.IsInState("Falling"));

        animator.SetBool("IsIdle", false);
        World.Step();
        Assert.True(animator.IsInState("Falling"));

        animator.SetBool("IsIdle", true);
        World.Step();
        Assert.True(animator.IsInState("Resting"));
    }
}
