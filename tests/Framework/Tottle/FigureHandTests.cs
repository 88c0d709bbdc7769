using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class FigureHandTests : FigureFixture
{
    [Theory]
    [InlineData(LeftHand)]
    [InlineData(BothHands)]
    [InlineData(BothHands | LeftHand)]
    public void Figure_with_free_hands_can_hold_any_prop(HoldPosition allowedPositions) =>
        Assert.True(leo.CanHoldProp(TestFigures.CreateProp<RotatingTouchable>("Thing", allowedPositions)));

    [Fact]
    public void Figure_can_hold_a_prop_in_each_hand()
    {
        leo.Hand(RightHand).Attach(TestFigures.CreateProp<RotatingTouchable>("Held"));
        Assert.True(leo.CanHoldProp(TestFigures.CreateProp<RotatingTouchable>("Thing", LeftHand)));
    }

    [Theory]
    [InlineData(BothHands)]
    [InlineData(BothHands | LeftHand)]
    public void Two_handed_prop_does_not_fit_beside_a_one_handed_one(HoldPosition allowedPositions)
    {
        leo.Hand(RightHand).Attach(TestFigures.CreateProp<RotatingTouchable>("Held"));
        Assert.False(leo.CanHoldProp(TestFigures.CreateProp<RotatingTouchable>("Thing", allowedPositions)));
    }

    [Theory]
    [InlineData(LeftHand)]
    [InlineData(BothHands | LeftHand)]
    public void One_handed_prop_does_not_fit_beside_a_two_handed_one(HoldPosition allowedPositions)
    {
        leo.Hand(BothHands).Attach(TestFigures.CreateProp<RotatingTouchable>("Held", BothHands));
        Assert.False(leo.CanHoldProp(TestFigures.CreateProp<RotatingTouchable>("Thing", allowedPositions)));
    }

    [Fact]
    public void Two_handed_prop_is_not_rejected_because_of_another_one()
    {
        leo.Hand(BothHands).Attach(TestFigures.CreateProp<RotatingTouchable>("Held", BothHands));
        Assert.True(leo.CanHoldProp(TestFigures.CreateProp<RotatingTouchable>("Thing", BothHands)));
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
        Assert.Equal((.5f, .8f), leo.GetArmLifts());

        ball.Detach();
        play.Wait(.2f);
        Assert.Equal((.8f, .8f), leo.GetArmLifts());

        leo.TrySetState(new IdleState());
        play.Wait(.2f);
        Assert.Equal((0, 0), leo.GetArmLifts());
    }

    [Fact]
    public void Free_hand_is_found_for_a_prop_that_fits_into_it()
    {
        var apple = TestFigures.CreateProp<Food>("Apple", LeftHand);
        Assert.Null(leo.GetHoldPointFor(apple, onlyIfAvailable: false));

        apple.AddAttachPoints([leo.Hand(LeftHand), leo.Hand(RightHand)]);
        Assert.NotNull(leo.GetHoldPointFor(apple, onlyIfAvailable: true));

        leo.Hand(LeftHand).Attach(apple);
        Assert.Equal(leo.Hand(RightHand), leo.GetHoldPointFor(apple, onlyIfAvailable: true));
    }

    [Fact]
    public void Figure_knows_which_props_it_holds()
    {
        var apple = TestFigures.CreateProp<Food>("Apple", LeftHand);
        leo.Hand(LeftHand).Attach(apple);
        Assert.Equal(1, leo.NumPropsHeld);
        Assert.True(leo.IsHoldingLeftHandProp);
        Assert.False(leo.IsHoldingRightHandProp);
        Assert.Equal([apple], leo.HeldProps);

        apple.Detach();
        Assert.False(leo.IsHoldingProp);
    }

    [Fact]
    public void Prop_that_is_destroyed_leaves_the_hands_free_for_the_next_one()
    {
        for (int i = 0; i < 2; i++)
        {
            var guitar = TestFigures.CreateProp<Guitar>("Guitar", BothHands);
            leo.Hand(BothHands).Attach(guitar);
            Assert.Equal("PlayingGuitar", leo.StateName());

            guitar.Object.Destroy();
            play.Wait(Time.FrameSeconds);
            Assert.Equal("Idle", leo.StateName());
            Assert.False(leo.IsHoldingProp);
        }
    }
}
