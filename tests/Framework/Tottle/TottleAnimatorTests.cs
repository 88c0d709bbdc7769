using Mobbi.Tottle;
using static Mobbi.Tottle.AnimationId;

namespace Toybox.Framework.Tests;

public sealed class TottleAnimatorTests
{
    readonly BaseTottleAnimator animator;

    public TottleAnimatorTests()
    {
        World.Start();
        animator = TestFigures.Create<MobbiTottle>().animator;
    }

    (float Amount, float Weight) Left => (animator.GetFloat(LeftArmLiftAmountId), animator.animator.GetLayerWeight(2));

    (float Amount, float Weight) Right => (animator.GetFloat(RightArmLiftAmountId), animator.animator.GetLayerWeight(1));

    [Fact]
    public void Arms_go_up_and_down_each_by_itself()
    {
        animator.SetLeftArmLiftAmount(.5f);
        animator.SetRightArmLiftAmount(1.7f);
        Assert.Equal((0, 1), Left);
        Assert.Equal((0, 1), Right);
        World.Simulate(.05f);
        Assert.Equal(.25f, Left.Amount, .01f);
        // From wherever it is.
        animator.SetRightArmLiftAmount(0);
        World.Simulate(.1f);
        Assert.Equal((.5f, 1), Left);
        Assert.Equal((0, 0), Right);
        animator.SetLeftArmLiftAmount(-1);
        World.Simulate(.15f);
        Assert.Equal((0, 0), Left);
    }

    [Theory]
    [InlineData(.05f)]
    [InlineData(.5f)]
    public void An_arm_that_is_lowered_just_before_its_figure_is_put_away_is_down_when_it_comes_again(float lifted)
    {
        animator.SetLeftArmLiftAmount(1);
        World.Simulate(lifted);
        animator.SetLeftArmLiftAmount(0);
        animator.Object.IsActive = false;
        World.Simulate(.5f);
        animator.Object.IsActive = true;
        World.Simulate(.5f);
        Assert.Equal((0, 0), Left);
    }

    [Fact]
    public void It_knows_how_long_things_last()
    {
        animator.animatorStates = [new(false, 1, 1, HopState, 1), new(true, 2, 1, HopState, 0), new(false, 3, 1, HopState, 0)];
        Assert.Equal(2, animator.GetStateInfo(HopState, 0).Length);
        Assert.Equal(1, animator.GetStateInfo(HopState, 1).Length);
        Assert.Equal(default, animator.GetStateInfo(FartState, 0));
        // What nobody has written down is asked of the animator.
        animator.animator.Controller = new("Hopper", new AnimatorLayer("All", AnimatorState.Else(Clip.Loop("Farting", 4, (_, _) => { }))));
        Assert.Equal(new(true, 4, 1, FartState, 0), animator.GetStateInfo(FartState, 0));
    }

    [Fact]
    public void Triggers_are_taken_back_only_if_asked()
    {
        animator.SetTrigger(HopTrigger, true, .15f);
        animator.Wave();
        World.Simulate(.1f);
        Assert.True(animator.animator.GetBool("Hop"));
        World.Simulate(.1f);
        Assert.False(animator.animator.GetBool("Hop"));
        Assert.True(animator.animator.GetBool("Wave"));
    }
}
