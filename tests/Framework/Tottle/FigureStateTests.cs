using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Interactions;
using Mobbi.Paths;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;
using static Mobbi.Tottle.States.SwimmingAnimationStates;

namespace Toybox.Framework.Tests;

public sealed class FigureStateTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly List<string> events = [];
    readonly MobbiTottle leo = TestFigures.Create<MobbiTottle>();
    readonly Transform target = new SceneObject("Target").Transform;

    public FigureStateTests() => play.Wait(Time.FrameSeconds);

    string TakeEvents() => events.JoinAndClear();

    float SecondsUntilIdle()
    {
        double start = Time.Now;
        play.WaitUntil(() => leo.IsIdle);
        return (float)(Time.Now - start);
    }

    [Theory]
    [InlineData(-20, 0, 0)]
    [InlineData(-90, .6f, .25f)]
    [InlineData(180, .6f, .25f)]
    public void It_hops_to_face_what_is_worth_it(float degrees, float seconds, float pause)
    {
        var direction = Vector3.Transform(-Vector3.UnitZ, Angle.Euler(0, degrees, 0));
        target.Position = 5 * direction + new Vector3(0, 7, 0);
        Assert.True(leo.TurnTo(target, () => events.Add("looks")));
        play.Wait(pause);
        Assert.Equal(0, Angle.Between(leo.Transform.Forward, -Vector3.UnitZ), .1f);
        Assert.Equal(seconds - pause, SecondsUntilIdle(), .03f);
        Assert.Equal(seconds > 0 ? 0 : 20, Angle.Between(leo.Transform.Forward, direction), 11f);
        Assert.Equal("looks", TakeEvents());
    }

    [Fact]
    public void With_something_in_hand_it_turns_quickly_and_without_a_hop()
    {
        leo.Hand(LeftHand).Attach(TestFigures.CreateProp<RotatingTouchable>("Wheel"));
        target.Position = new(5, 0, 0);
        leo.TurnTo(target);
        Assert.Equal(.25f, SecondsUntilIdle(), .03f);
        Assert.False(leo.animator.animator.GetBool("Hop"));
    }

    [Fact]
    public void It_crouches_and_jumps_to_where_the_target_was()
    {
        target.Position = new(2, 1, 0);
        Assert.True(leo.JumpTo(target, 1, new KeyframeCurve((0, 0), (.5f, 1), (1, 0)), 2, () => events.Add("there"),
            () => events.Add("over")));
        target.Position = new(9, 9, 9);
        play.Wait(.25f);
        Assert.Equal(default, leo.Transform.Position);
        play.Wait(.55f);
        // Halfway it is three quarters there, and at the top of its arc.
        Assert.Equal(0, Vector3.Distance(new(1.5f, 2.75f, 0), leo.Transform.Position), .05f);
        play.Wait(.55f);
        Assert.Equal(new Vector3(2, 1, 0), leo.Transform.Position);
        Assert.Equal("there, over", TakeEvents());

        leo.Transform.Position = default;
        leo.JumpTo(target, 1, Utils.JumpCurve, 1, () => events.Add("there"), () => events.Add("over"));
        play.Wait(.5f);
        Assert.False(leo.TrySetState(new IdleState()));
        leo.TrySetState(new FallingState(MobbiTottle.FacingCamera));
        Assert.Equal("over", TakeEvents());
    }

    [Fact]
    public void A_movement_that_it_does_not_know_takes_no_time()
    {
        leo.animator.animatorStates.Clear();
        leo.Laugh();
        Assert.Equal(0, SecondsUntilIdle(), .05f);
        leo.JumpTo(target, .5f, Utils.JumpCurve);
        Assert.Equal(.5f, SecondsUntilIdle(), .05f);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void It_cheers_as_long_as_its_movement_lasts(bool sits, float seconds)
    {
        if (sits) leo.AttachToPoint(TestFigures.CreateSeat("Seat", 0));
        var flag = TestFigures.CreateProp<RotatingTouchable>("Flag");
        leo.Hand(RightHand).Attach(flag);
        play.Wait(.2f);
        Assert.True(leo.Celebrate());
        play.Wait(.2f);
        flag.Detach();
        Assert.Equal(seconds - .2f, SecondsUntilIdle(), .04f);
        Assert.Equal(0, Arms.Right);
    }

    [Fact]
    public void Two_apples_are_eaten_one_after_the_other()
    {
        BaseProp first = TestFigures.CreateProp<Food>("First", y: 3);
        BaseProp second = TestFigures.CreateProp<Food>("Second", y: 3, configure: food => food.numBitesRequiredToConsume = 2);
        leo.Hand(LeftHand).Attach(first);
        leo.Hand(RightHand).Attach(second);
        play.Tap("Toddler");
        Assert.Equal("Eating", leo.StateName());
        Assert.False(first.IsTouchable);
        Assert.True(second.IsTouchable);
        // Nobody is carried away from a meal, and another tap does not start a second one.
        play.Drag("Toddler", new Vector3(3, 2, 0)).Tap("Toddler");
        Assert.Equal("Eating", leo.StateName());
        play.WaitUntil(() => leo.IsIdle).Wait(Time.FrameSeconds);
        Assert.False(first.Object.IsAlive);
        Assert.True(leo.IsHoldingRightHandProp);
        Assert.Equal(1, leo.NumPropsHeld);

        play.Tap("Second").WaitUntil(() => leo.IsIdle);
        Assert.Equal(1, second.Get<Food>()!.NumBitesTaken);
        Assert.True(second.IsTouchable);
        play.Tap("Toddler").WaitUntil(() => leo.IsIdle).Wait(.1f);
        Assert.False(second.Object.IsAlive);
        Assert.Equal(0, leo.NumPropsHeld);
        Assert.True(leo.Laugh());
    }

    [Fact]
    public void Who_is_tapped_while_falling_lands_before_the_next_bite()
    {
        var apple = TestFigures.CreateProp<Food>("Apple", y: 3, configure: food => food.numBitesRequiredToConsume = 2);
        leo.Hand(LeftHand).Attach(apple);
        play.Drag("Toddler", new Vector3(0, 3, 0)).Tap("Toddler").Tap("Apple");
        Assert.True(leo.IsInAir);
        play.WaitUntil(() => leo.IsIdle);
        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.Equal(0, apple.Get<Food>()!.NumBitesTaken);
        play.Tap("Apple").WaitUntil(() => leo.IsIdle);
        Assert.Equal(1, apple.Get<Food>()!.NumBitesTaken);
    }

    [Fact]
    public void It_drinks_as_soon_as_it_sits()
    {
        var cup = TestFigures.CreateProp<Drink>("Cup", LeftHand, x: 3, configure: drink => drink.numDrinksRequiredToConsume = 3);
        cup.AddAttachPoint(leo.Hand(LeftHand));
        play.Drag("Cup", leo.Hand(LeftHand).Transform.Position, holdFor: .3f);
        Assert.Equal(leo.Hand(LeftHand), cup.AttachPoint);
        Assert.Equal("Idle", leo.StateName());
        Assert.False(leo.Get<MobbiTouchInput>()!.IsDragging);

        var seat = TestFigures.CreateSeat("Seat", 0);
        leo.AttachToPoint(seat);
        Assert.Equal("Drinking", leo.StateName());
        play.WaitUntil(() => leo.IsIdle);
        cup.Detach();
        cup.Transform.Position = new(3, 0, 0);
        play.Drag("Cup", leo.Hand(LeftHand).Transform.Position, holdFor: .3f);
        Assert.Equal("Drinking", leo.StateName());
        play.WaitUntil(() => leo.IsIdle).Tap("Cup").WaitUntil(() => leo.IsIdle).Wait(.1f);
        Assert.False(cup.Object.IsAlive);
    }

    [Fact]
    public void A_drink_that_was_taken_away_is_not_drunk()
    {
        var cup = TestFigures.CreateProp<Drink>("Cup", LeftHand);
        leo.Hand(LeftHand).Attach(cup);
        leo.TrySetState(new PickingUpState(new IdleState()));
        leo.AttachToPoint(TestFigures.CreateSeat("Seat", 0));
        cup.Detach();
        play.Wait(1.5f);
        Assert.Equal("Idle", leo.StateName());
        Assert.Equal(0, cup.Get<Drink>()!.NumDrinksTakenn);
    }

    [Fact]
    public void It_plays_the_guitar_until_somebody_takes_it()
    {
        var guitar = TestFigures.CreateProp<Guitar>("Guitar", BothHands, x: 3);
        guitar.AddAttachPoint(leo.Hand(BothHands));
        int pointerId = play.Press("Guitar");
        play.Move(pointerId, "BothHands").Wait(.3f);
        Assert.True(leo.IsHoldingTwoHandedProp);
        Assert.Equal("Idle", leo.StateName());
        play.Release(pointerId);
        Assert.Equal("PlayingGuitar", leo.StateName());
        Assert.True(leo.animator.GetBool(AnimationId.IsPlayingGuitarId));
        guitar.Release();
        Assert.Equal("Idle", leo.StateName());
        Assert.False(leo.animator.GetBool(AnimationId.IsPlayingGuitarId));
        play.Wait(.5f);
        Assert.Equal(new(3, 0, 0), guitar.Transform.Position);
        leo.Hand(BothHands).Attach(guitar);
        Assert.Equal("PlayingGuitar", leo.StateName());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Lifted_with_the_guitar_under_another_finger_it_comes_down_again(bool isTakenAway)
    {
        var guitar = TestFigures.CreateProp<Guitar>("Guitar", BothHands, x: 3);
        guitar.AddAttachPoint(leo.Hand(BothHands));
        int pointerId = play.Press("Guitar");
        play.Move(pointerId, "BothHands").Wait(.3f);
        int other = play.Press(FlatTestScene.PixelAt(0, .1f));
        play.Move(other, FlatTestScene.PixelAt(0, 2.5f), .3f).Wait(.2f);
        Assert.Equal("Dragging", leo.StateName());
        if (isTakenAway) play.Move(pointerId, FlatTestScene.PixelAt(4, 1), .3f);
        play.Release(pointerId).Wait(.1f).Release(other).Wait(3);
        Assert.Equal(0, leo.Transform.Position.Y, .01f);
        Assert.Equal(isTakenAway ? "Idle" : "PlayingGuitar", leo.StateName());
    }

    [Theory]
    [InlineData(LeftHand, "one")]
    [InlineData(BothHands, "two")]
    [InlineData(BothHands | LeftHand, "")]
    public void One_thing_for_both_hands_or_one_for_each(HoldPosition fits, string beside)
    {
        var prop = TestFigures.CreateProp<RotatingTouchable>("Thing", fits);
        Assert.True(leo.CanHoldProp(prop));
        leo.Hand(RightHand).Attach(TestFigures.CreateProp<RotatingTouchable>("One"));
        bool fitsBesideOne = leo.CanHoldProp(prop);
        leo.Hand(RightHand).Attached!.Detach();
        leo.Hand(BothHands).Attach(TestFigures.CreateProp<RotatingTouchable>("Two", BothHands));
        Assert.Equal(beside == "one", fitsBesideOne);
        Assert.Equal(beside == "two", leo.CanHoldProp(prop));
    }

    [Fact]
    public void Hands_that_hold_things_in_two_ways_hold_one_thing()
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
    public void It_slides_down_with_its_arms_up()
    {
        var slide = new SceneObject("Slide");
        slide.Add<WayPath>(path => path.points = [new(0, 3, 0), new(1, 2, 0), new(2, 1, 0), new(3, 0, 0)]);
        slide.Add<SlidePath>(way => way.path = slide.Require<WayPath>())
            .SlideAlongPath(leo, 1, () => events.Add("down"), () => events.Add("over"));
        play.Wait(.5f);
        Assert.Equal(0, Vector3.Distance(new(1.5f, 1.5f, 0), leo.Transform.Position), .1f);
        Assert.True(leo.Transform.Forward.X > .99f && leo.IsSitting);
        Assert.Equal(.8f, leo.animator.GetFloat(AnimationId.LeftArmLiftAmountId), .01f);
        play.Wait(.55f);
        Assert.Equal("down, over", TakeEvents());
        Assert.Equal("Idle", leo.StateName());
        Assert.Null(leo.Get<PathFollowerController>());
        Assert.Equal(0, Vector3.Distance(new(3, 0, 0), leo.Transform.Position), .1f);
    }

    [Fact]
    public void A_freed_hand_goes_up_again()
    {
        var ball = TestFigures.CreateProp<RotatingTouchable>("Ball", y: 3);
        leo.Hand(LeftHand).Attach(ball);
        play.Wait(.2f);
        leo.TrySetState(new FigOnButtState());
        play.Wait(.2f);
        Assert.Equal((.5f, .8f), Arms);
        ball.Detach();
        play.Wait(.2f);
        Assert.Equal((.8f, .8f), Arms);
        leo.TrySetState(new IdleState());
        play.Wait(.2f);
        Assert.Equal((0, 0), Arms);
    }

    (float Left, float Right) Arms =>
        (leo.animator.GetFloat(AnimationId.LeftArmLiftAmountId), leo.animator.GetFloat(AnimationId.RightArmLiftAmountId));

    [Fact]
    public void In_the_water_it_swims_until_it_is_carried_away()
    {
        leo.Transform.Rotation = Quaternion.Identity;
        leo.TrySetState(new SwimmingIdleState());
        Assert.True(leo.IsIdle && leo.animator.GetBool(IsSwimming));
        play.Wait(3);
        Assert.Equal(0, Angle.Between(leo.Transform.Forward, -Vector3.UnitZ), 1f);
        leo.TrySetState(new SwimmingSplashState(new SwimmingWavingState(new SwimmingLaughngState(new SwimmingIdleState()))));
        Assert.Equal("SwimmingSplash, SwimmingWaving, SwimmingLaughng, SwimmingIdle", play.StatesUntilIdle(leo));
        play.Move(play.Press("Toddler"), FlatTestScene.PixelAt(2, 2));
        Assert.Equal("Dragging", leo.StateName());
        Assert.False(leo.animator.GetBool(IsSwimming));
    }

    [Fact]
    public void A_bird_glides_after_the_finger_and_stays_in_the_air()
    {
        var bird = TestFigures.Create<FlyingTottle>("Bird", x: -3, y: 1);
        play.Wait(Time.FrameSeconds);
        Assert.True(bird.animator.IsInAir);
        int pointerId = play.Press("Bird");
        play.Move(pointerId, FlatTestScene.PixelAt(-3, 1.8f), .1f);
        bird.TrySetState(bird.NewDraggingState());
        play.Move(pointerId, FlatTestScene.PixelAt(2, 2.5f), .3f);
        Assert.True(bird.Transform.Position.X < 1.5f && bird.Transform.Forward.X > .5f);
        play.Release(pointerId);
        Assert.Equal("FlyingTurnToObject", bird.StateName());
        play.Wait(2);
        Assert.True(bird.IsIdle);
        Assert.True(bird.IsInAir);
        Assert.Equal(2, bird.Transform.Position.X, .2f);
        // Others do not turn in the air.
        target.Position = new(-9, 0, 0);
        Assert.True(bird.TurnTo(target));
        leo.Transform.Position = new(0, 1, 0);
        Assert.False(leo.TurnTo(target));
    }
}
