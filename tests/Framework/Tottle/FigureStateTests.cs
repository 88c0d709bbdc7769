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
    readonly Transform target = new SceneObject(name: "Target").Transform;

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
    public void Figure_hops_to_face_a_target_unless_it_almost_faces_it(float degrees, float seconds, float pause)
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
    public void Figure_with_a_prop_in_its_hand_turns_quickly_and_without_a_hop()
    {
        leo.Hand(LeftHand).Attach(TestFigures.CreateProp<RotatingTouchable>("Wheel"));
        target.Position = new(5, 0, 0);
        leo.TurnTo(target);
        Assert.Equal(.25f, SecondsUntilIdle(), .03f);
        Assert.False(leo.animator.animator.GetBool("Hop"));
    }

    [Fact]
    public void Figure_jumps_to_the_position_that_the_target_had_at_the_start()
    {
        var curve = new KeyframeCurve((0, 0), (.5f, 1), (1, 0));
        target.Position = new(2, 1, 0);
        Assert.True(leo.JumpTo(target, duration: 1, curve, curveMultiplier: 2, () => events.Add("arrived"), () => events.Add("ended")));

        target.Position = new(9, 9, 9);
        play.Wait(.25f);
        Assert.Equal(default, leo.Transform.Position);

        play.Wait(.55f);
        // Halfway through the jump, the figure has covered three quarters of the distance and is at the top of its arc.
        Assert.Equal(0, Vector3.Distance(new(1.5f, 2.75f, 0), leo.Transform.Position), .05f);

        play.Wait(.55f);
        Assert.Equal(new Vector3(2, 1, 0), leo.Transform.Position);
        Assert.Equal("arrived, ended", TakeEvents());
    }

    [Fact]
    public void Jump_can_be_interrupted_by_a_fall_but_not_by_the_idle_state()
    {
        target.Position = new(2, 1, 0);
        leo.JumpTo(target, duration: 1, Utils.JumpCurve, curveMultiplier: 1, () => events.Add("arrived"), () => events.Add("ended"));
        play.Wait(.5f);
        Assert.False(leo.TrySetState(new IdleState()));

        leo.TrySetState(new FallingState(MobbiTottle.FacingCamera));
        Assert.Equal("ended", TakeEvents());
    }

    [Fact]
    public void State_without_a_known_animation_takes_no_time()
    {
        leo.animator.animatorStates.Clear();
        leo.Laugh();
        Assert.Equal(0, SecondsUntilIdle(), .05f);
        leo.JumpTo(target, duration: .5f, Utils.JumpCurve);
        Assert.Equal(.5f, SecondsUntilIdle(), .05f);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void Celebration_lasts_as_long_as_its_animation(bool isSitting, float seconds)
    {
        if (isSitting) leo.AttachToPoint(TestFigures.CreateSeat("Seat", 0));
        Assert.True(leo.Celebrate());
        Assert.Equal(seconds, SecondsUntilIdle(), .04f);
    }

    [Fact]
    public void Arm_sinks_if_its_prop_is_taken_away_during_a_celebration()
    {
        var flag = TestFigures.CreateProp<RotatingTouchable>("Flag");
        leo.Hand(RightHand).Attach(flag);
        play.Wait(.2f);
        leo.Celebrate();
        play.Wait(.2f);
        flag.Detach();

        Assert.Equal(1 - .2f, SecondsUntilIdle(), .04f);
        Assert.Equal(0, ArmLifts.Right);
    }

    [Fact]
    public void Two_apples_are_eaten_one_after_the_other()
    {
        BaseProp firstApple = TestFigures.CreateProp<Food>("First", y: 3);
        BaseProp secondApple = TestFigures.CreateProp<Food>("Second", y: 3, configure: food => food.numBitesRequiredToConsume = 2);

        leo.Hand(LeftHand).Attach(firstApple);
        leo.Hand(RightHand).Attach(secondApple);
        play.Tap("Leo");
        Assert.Equal("Eating", leo.StateName());
        Assert.False(firstApple.IsTouchable);
        Assert.True(secondApple.IsTouchable);

        // An eating figure cannot be dragged, and another tap does not start a second meal.
        play.Drag("Leo", new Vector3(3, 2, 0)).Tap("Leo");
        Assert.Equal("Eating", leo.StateName());

        play.WaitUntil(() => leo.IsIdle).Wait(Time.FrameSeconds);
        Assert.False(firstApple.Object.IsAlive);
        Assert.True(leo.IsHoldingRightHandProp);
        Assert.Equal(1, leo.NumPropsHeld);

        play.Tap("Second").WaitUntil(() => leo.IsIdle);
        Assert.Equal(1, secondApple.Get<Food>()!.NumBitesTaken);
        Assert.True(secondApple.IsTouchable);

        play.Tap("Leo").WaitUntil(() => leo.IsIdle).Wait(.1f);
        Assert.False(secondApple.Object.IsAlive);
        Assert.Equal(0, leo.NumPropsHeld);
        Assert.True(leo.Laugh());
    }

    [Fact]
    public void Falling_figure_lands_before_it_can_eat()
    {
        var apple = TestFigures.CreateProp<Food>("Apple", y: 3, configure: food => food.numBitesRequiredToConsume = 2);
        leo.Hand(LeftHand).Attach(apple);
        play.Drag("Leo", new Vector3(0, 3, 0)).Tap("Leo").Tap("Apple");
        Assert.True(leo.IsInAir);

        play.WaitUntil(() => leo.IsIdle);
        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.Equal(0, apple.Get<Food>()!.NumBitesTaken);

        play.Tap("Apple").WaitUntil(() => leo.IsIdle);
        Assert.Equal(1, apple.Get<Food>()!.NumBitesTaken);
    }

    [Fact]
    public void Figure_drinks_as_soon_as_it_sits()
    {
        var cup = TestFigures.CreateProp<Drink>("Cup", LeftHand, x: 3, configure: drink => drink.numDrinksRequiredToConsume = 3);
        cup.AddAttachPoint(leo.Hand(LeftHand));

        play.Drag("Cup", leo.Hand(LeftHand).Transform.Position, holdSeconds: .3f);
        Assert.Equal(leo.Hand(LeftHand), cup.AttachPoint);
        Assert.Equal("Idle", leo.StateName());
        Assert.False(leo.Get<MobbiTouchInput>()!.IsDragging);

        var seat = TestFigures.CreateSeat("Seat", 0);
        leo.AttachToPoint(seat);
        Assert.Equal("Drinking", leo.StateName());

        play.WaitUntil(() => leo.IsIdle);
        cup.Detach();
        cup.Transform.Position = new(3, 0, 0);
        play.Drag("Cup", leo.Hand(LeftHand).Transform.Position, holdSeconds: .3f);
        Assert.Equal("Drinking", leo.StateName());

        play.WaitUntil(() => leo.IsIdle).Tap("Cup").WaitUntil(() => leo.IsIdle).Wait(.1f);
        Assert.False(cup.Object.IsAlive);
    }

    [Fact]
    public void Drink_that_was_taken_away_is_not_drunk()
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
    public void Figure_plays_the_guitar_until_it_is_taken_away()
    {
        var guitar = TestFigures.CreateProp<Guitar>("Guitar", BothHands, x: 3);
        guitar.AddAttachPoint(leo.Hand(BothHands));

        var finger = play.Touch("Guitar").MoveTo("BothHands").Wait(.3f);
        Assert.True(leo.IsHoldingTwoHandedProp);
        Assert.Equal("Idle", leo.StateName());

        finger.Lift();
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
    public void Figure_that_is_lifted_while_another_finger_holds_its_guitar_comes_down_again(bool isTakenAway)
    {
        var guitar = TestFigures.CreateProp<Guitar>("Guitar", BothHands, x: 3);
        guitar.AddAttachPoint(leo.Hand(BothHands));

        var finger = play.Touch("Guitar").MoveTo("BothHands").Wait(.3f);
        var secondFinger = play.Touch(FlatTestScene.PixelAt(0, .1f)).MoveTo(FlatTestScene.PixelAt(0, 2.5f), seconds: .3f).Wait(.2f);
        Assert.Equal("Dragging", leo.StateName());

        if (isTakenAway) finger.MoveTo(FlatTestScene.PixelAt(4, 1), seconds: .3f);
        finger.Lift().Wait(.1f);
        secondFinger.Lift().Wait(3);
        Assert.Equal(0, leo.Transform.Position.Y, .01f);
        Assert.Equal(isTakenAway ? "Idle" : "PlayingGuitar", leo.StateName());
    }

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
    public void Figure_slides_down_a_path_with_raised_arms()
    {
        var slide = new SceneObject(name: "Slide");
        slide.Add<WayPath>(path => path.points = [new(0, 3, 0), new(1, 2, 0), new(2, 1, 0), new(3, 0, 0)]);
        slide.Add<SlidePath>(slidePath => slidePath.path = slide.Require<WayPath>())
            .SlideAlongPath(leo, duration: 1, () => events.Add("down"), () => events.Add("ended"));

        play.Wait(.5f);
        Assert.Equal(0, Vector3.Distance(new(1.5f, 1.5f, 0), leo.Transform.Position), .1f);
        Assert.True(leo.Transform.Forward.X > .99f);
        Assert.True(leo.IsSitting);
        Assert.Equal(.8f, leo.animator.GetFloat(AnimationId.LeftArmLiftAmountId), .01f);

        play.Wait(.55f);
        Assert.Equal("down, ended", TakeEvents());
        Assert.Equal("Idle", leo.StateName());
        Assert.Null(leo.Get<PathFollowerController>());
        Assert.Equal(0, Vector3.Distance(new(3, 0, 0), leo.Transform.Position), .1f);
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

    [Fact]
    public void Figure_swims_until_it_is_carried_out_of_the_water()
    {
        leo.Transform.Rotation = Quaternion.Identity;
        leo.TrySetState(new SwimmingIdleState());
        Assert.True(leo.IsIdle);
        Assert.True(leo.animator.GetBool(IsSwimming));

        play.Wait(3);
        Assert.Equal(0, Angle.Between(leo.Transform.Forward, -Vector3.UnitZ), 1f);

        leo.TrySetState(new SwimmingSplashState(new SwimmingWavingState(new SwimmingLaughngState(new SwimmingIdleState()))));
        Assert.Equal("SwimmingSplash, SwimmingWaving, SwimmingLaughng, SwimmingIdle", play.StatesUntilIdle(leo));

        play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(2, 2));
        Assert.Equal("Dragging", leo.StateName());
        Assert.False(leo.animator.GetBool(IsSwimming));
    }

    [Fact]
    public void Flying_figure_glides_after_the_finger_and_stays_in_the_air()
    {
        var bird = TestFigures.Create<FlyingTottle>(name: "Bird", x: -3, y: 1);
        play.Wait(Time.FrameSeconds);
        Assert.True(bird.animator.IsInAir);

        var finger = play.Touch("Bird").MoveTo(FlatTestScene.PixelAt(-3, 1.8f), seconds: .1f);
        bird.TrySetState(bird.NewDraggingState());
        finger.MoveTo(FlatTestScene.PixelAt(2, 2.5f), seconds: .3f);
        Assert.True(bird.Transform.Position.X < 1.5f);
        Assert.True(bird.Transform.Forward.X > .5f);

        finger.Lift();
        Assert.Equal("FlyingTurnToObject", bird.StateName());

        play.Wait(2);
        Assert.True(bird.IsIdle);
        Assert.True(bird.IsInAir);
        Assert.Equal(2, bird.Transform.Position.X, .2f);

        // Other figures do not turn in the air.
        target.Position = new(-9, 0, 0);
        Assert.True(bird.TurnTo(target));

        leo.Transform.Position = new(0, 1, 0);
        Assert.False(leo.TurnTo(target));
    }
}
