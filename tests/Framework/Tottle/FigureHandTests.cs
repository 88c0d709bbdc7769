using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;
using static Mobbi.Tottle.States.SwimmingAnimationStates;

namespace Toybox.Framework.Tests;

public sealed class FigureHandTests : FigureFixture
{
    [Theory]
    [InlineData(LeftHand, true, false)]
    [InlineData(BothHands, false, true)]
    [InlineData(BothHands | LeftHand, false, false)]
    public void Figure_holds_one_prop_in_both_hands_or_one_in_each(HoldPosition allowedPositions, bool fitsBesideOneHanded,
        bool fitsBesideTwoHanded)
    {
        var prop = TestFigures.CreateProp<RotatingTouchable>("Thing", allowedPositions);
        Assert.True(leo.CanHoldProp(prop));

        leo.Hand(RightHand).Attach(TestFigures.CreateProp<RotatingTouchable>("One"));
        bool canHoldBesideOneHanded = leo.CanHoldProp(prop);
        leo.Hand(RightHand).Attached!.Detach();
        leo.Hand(BothHands).Attach(TestFigures.CreateProp<RotatingTouchable>("Two", BothHands));
        Assert.Equal(fitsBesideOneHanded, canHoldBesideOneHanded);
        Assert.Equal(fitsBesideTwoHanded, leo.CanHoldProp(prop));
    }

    [Fact]
    public void Two_hold_points_for_both_hands_hold_only_one_prop()
    {
        var grip = leo.Object.AddChild("Guitar grip").Add<PropHoldPoint>(static hands => hands.holdPosition = BothHands);
        BaseProp pot = TestFigures.CreateProp<RotatingTouchable>("Pot", BothHands);
        BaseProp guitar = TestFigures.CreateProp<RotatingTouchable>("Guitar", BothHands);

        grip.ReserveFor(guitar);
        leo.Hand(BothHands).Attach(pot);
        Assert.False(grip.Attach(guitar));

        pot.Detach();
        Assert.True(grip.Attach(guitar));
        Assert.False(leo.Hand(BothHands).IsAvailable);
    }

    [Fact]
    public void Hand_is_raised_again_after_its_prop_was_taken_away()
    {
        var ball = TestFigures.CreateProp<RotatingTouchable>("Ball", y: 3);
        leo.Hand(LeftHand).Attach(ball);
        play.Wait(.2f);
        leo.TrySetState(new FigOnButtState());
        play.Wait(.2f);
        Assert.Equal((.5f, .8f), ArmLifts);

        ball.Detach();
        play.Wait(.2f);
        Assert.Equal((.8f, .8f), ArmLifts);

        leo.TrySetState(new IdleState());
        play.Wait(.2f);
        Assert.Equal((0, 0), ArmLifts);
    }

    (float Left, float Right) ArmLifts =>
        (leo.animator.GetFloat(AnimationId.LeftArmLiftAmountId), leo.animator.GetFloat(AnimationId.RightArmLiftAmountId));
}
