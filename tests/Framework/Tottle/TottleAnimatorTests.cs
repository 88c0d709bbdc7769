using Mobbi.Tottle;
using static Mobbi.Tottle.AnimationId;

namespace Toybox.Framework.Tests;

public sealed class TottleAnimatorTests
{
    const int RightArmLayer = 1;
    const int LeftArmLayer = 2;

    // Duration of raising or lowering an arm, in seconds.
    const float LiftSeconds = .1f;

    readonly BaseTottleAnimator animator;

    public TottleAnimatorTests()
    {
        World.Start();
        animator = TestFigures.Create<MobbiTottle>().animator;
    }

    (float Amount, float Weight) LeftArm => (animator.GetFloat(LeftArmLiftAmountId), animator.animator.GetLayerWeight(LeftArmLayer));

    (float Amount, float Weight) RightArm => (animator.GetFloat(RightArmLiftAmountId), animator.animator.GetLayerWeight(RightArmLayer));

    [Fact]
    public void Arms_are_raised_gradually()
    {
        animator.SetLeftArmLiftAmount(.5f);
        Assert.Equal((0, 1), LeftArm);

        World.Simulate(LiftSeconds / 2);
        Assert.Equal(.25f, LeftArm.Amount, .01f);

        World.Simulate(LiftSeconds);
        Assert.Equal((.5f, 1), LeftArm);
    }

    [Fact]
    public void Arm_can_be_lowered_while_the_other_one_rises()
    {
        animator.SetLeftArmLiftAmount(.5f);
        animator.SetRightArmLiftAmount(1.7f);
        Assert.Equal((0, 1), RightArm);
        World.Simulate(LiftSeconds / 2);

        // The arm starts from its current position.
        animator.SetRightArmLiftAmount(0);
        World.Simulate(LiftSeconds);

        Assert.Equal((.5f, 1), LeftArm);
        Assert.Equal((0, 0), RightArm);
    }

    [Fact]
    public void Arm_is_never_lowered_below_its_rest_position()
    {
        animator.SetLeftArmLiftAmount(.5f);
        World.Simulate(1.5f * LiftSeconds);

        animator.SetLeftArmLiftAmount(-1);
        World.Simulate(1.5f * LiftSeconds);

        Assert.Equal((0, 0), LeftArm);
    }

    [Theory]
    [InlineData(.05f)]
    [InlineData(.5f)]
    public void Arm_that_is_lowered_just_before_a_deactivation_is_down_after_the_next_activation(float liftSeconds)
    {
        animator.SetLeftArmLiftAmount(1);
        World.Simulate(liftSeconds);
        animator.SetLeftArmLiftAmount(0);
        animator.Object.IsActive = false;
        World.Simulate(.5f);
        animator.Object.IsActive = true;
        World.Simulate(.5f);

        Assert.Equal((0, 0), LeftArm);
    }

    [Fact]
    public void Animation_length_is_found_by_its_state_and_layer()
    {
        animator.animatorStates =
            [new(IsLooping: false, 1, 1, HopState, 1), new(IsLooping: true, 2, 1, HopState, 0), new(IsLooping: false, 3, 1, HopState, 0)];
        Assert.Equal(2, animator.GetStateInfo(HopState, 0).Length);
        Assert.Equal(1, animator.GetStateInfo(HopState, 1).Length);
        Assert.Equal(default, animator.GetStateInfo(FartState, 0));

        // A state that is not listed is looked up in the animator.
        animator.animator.Controller =
            new("Hopper", new AnimatorLayer("All", AnimatorState.Else(Clip.Loop("Farting", seconds: 4, (_, _) => { }))));
        Assert.Equal(new(IsLooping: true, 4, 1, FartState, 0), animator.GetStateInfo(FartState, 0));
    }

    [Fact]
    public void Trigger_is_reset_only_on_request()
    {
        animator.SetTrigger(HopTrigger, autoReset: true, resetTime: .15f);
        animator.Wave();
        World.Simulate(.1f);
        Assert.True(animator.animator.GetBool("Hop"));

        World.Simulate(.1f);
        Assert.False(animator.animator.GetBool("Hop"));
        Assert.True(animator.animator.GetBool("Wave"));
    }
}
