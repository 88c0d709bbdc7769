using Mobbi.Props;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class HeldPropTests : DraggedFigureFixture
{
    (float Left, float Right, bool Both) ArmLifts
    {
        get
        {
            var (left, right) = leo.GetArmLifts();
            return (left, right, leo.animator.IsHoldingItem);
        }
    }

    [Fact]
    public void Arms_are_lifted_to_hold_a_prop()
    {
        var ball = TestFigures.CreateProp<RotatingTouchable>("Ball", BothHands | LeftHand);
        leo.Hand(LeftHand).Attach(ball);
        play.Wait(.5f);
        Assert.Equal((Left: .5f, Right: 0, Both: false), ArmLifts);

        ball.Detach();
        play.Wait(.5f);
        leo.Hand(BothHands).Attach(ball);
        Assert.Equal((Left: 0, Right: 0, Both: true), ArmLifts);

        ball.Detach();
        Assert.Equal((Left: 0, Right: 0, Both: false), ArmLifts);
    }

    [Fact]
    public void Reserved_prop_reaches_the_hand_of_a_laughing_figure()
    {
        var ball = TestFigures.CreateProp<RotatingTouchable>("Ball", BothHands | LeftHand);
        leo.Hand(LeftHand).ReserveFor(ball);
        leo.Laugh();

        leo.Hand(LeftHand).Attach(ball);
        play.Wait(2);

        Assert.Equal((Left: .5f, Right: 0, Both: false), ArmLifts);
    }
}
