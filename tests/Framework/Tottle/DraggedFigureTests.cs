using Mobbi;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class DraggedFigureTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly MobbiTottle leo = TestFigures.Create<MobbiTottle>(x: -4);

    public DraggedFigureTests() => play.Wait(Time.FrameSeconds);

    // Converts a position of the figure to the pixel at which a finger holds its middle.
    static Vector2 PixelAt(float x, float y) => FlatTestScene.PixelAt(x, y + .5f);

    (float WalkSpeed, bool IsInAir, bool IsIdle, bool IsSitting) AnimatorValues =>
        (leo.animator.WalkingSpeed, leo.animator.IsInAir, leo.animator.IsIdle, leo.animator.IsSitting);

    // Asserts that the figure is at a position. The tolerance is needed because the finger moves a little before the drag begins.
    void AssertPosition(float x, float y) => Assert.Equal(0, Vector3.Distance(new(x, y, 0), leo.Transform.Position), .15f);

    [Fact]
    public void Dragged_figure_walks_along_the_floor_and_hangs_higher_up()
    {
        var finger = play.Touch("Leo").MoveTo(PixelAt(-2, .3f), seconds: 1);
        AssertPosition(-2, 0);
        Assert.Equal((WalkSpeed: 2, IsInAir: false, IsIdle: false, IsSitting: false), AnimatorValues);
        Assert.True(leo.Transform.Forward.X > .9f);
        Assert.True(leo.animator.IsDragged);

        // A slow move to the left does not turn the figure.
        finger.MoveTo(PixelAt(-2.3f, .3f), seconds: 1);
        Assert.True(leo.Transform.Forward.X > .9f);

        finger.MoveTo(PixelAt(-4, .3f), seconds: 1);
        Assert.True(leo.Transform.Forward.X < -.9f);

        play.Wait(.2f);
        Assert.Equal((WalkSpeed: 0, IsInAir: false, IsIdle: true, IsSitting: false), AnimatorValues);

        finger.MoveTo(PixelAt(-4, 2), seconds: .5f).Wait(.2f);
        AssertPosition(-4, 2);
        Assert.Equal((WalkSpeed: 0, IsInAir: true, IsIdle: false, IsSitting: false), AnimatorValues);

        finger.Lift();
        Assert.False(leo.animator.IsDragged);
    }

    [Theory]
    [InlineData(.3f, "TurnToObject, Idle")]
    [InlineData(2, "Falling, Landing, StandUp, TurnToObject, Idle")]
    public void Released_figure_stands_or_falls(float height, string expectedStates)
    {
        play.Touch("Leo").MoveTo(PixelAt(-1, .1f), seconds: .5f).MoveTo(PixelAt(0, height), seconds: .2f).Lift();
        // The fall is too short for a whole turn, so the figure starts with its back to the camera.
        if (height > 1) leo.Transform.Rotation = Quaternion.Identity;

        Assert.Equal(expectedStates, play.StatesUntilIdle(leo));
        Assert.Equal((WalkSpeed: 0, IsInAir: false, IsIdle: true, IsSitting: false), AnimatorValues);
        Assert.Equal(0, leo.Transform.Position.Y);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Figure_also_follows_a_finger_that_moves_and_lifts_within_two_frames(float height)
    {
        leo.DraggingPlane = DragPlane.CreateThrough(new(0, 0, -1));
        var finger = play.Touch("Leo");
        Pointers.Move(finger.PointerId, PixelAt(-2, height));
        play.Wait(Time.FrameSeconds);
        Pointers.Release(finger.PointerId);
        play.StatesUntilIdle(leo);

        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.Equal(-1, leo.Transform.Position.Z);
        Assert.Equal(-2, leo.Transform.Position.X, .3f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(20)]
    public void Sitting_figure_waves_after_a_short_drag(int frames)
    {
        leo.AddAttachPoint(TestFigures.CreateSeat("Chair", -4));
        leo.AttachToPoint(leo.attachPoints[0]);
        play.Wait(.1f);
        play.Touch("Leo").MoveTo(Pointers.Fingers[0].Position + new Vector2(20, 0), frames * Time.FrameSeconds).Lift().Wait(.1f);

        Assert.Equal("SittingWaving", leo.StateName());
        Assert.True(leo.IsAttached);
    }

    [Fact]
    public void Figure_that_is_dropped_at_the_edge_of_the_screen_can_be_touched_again()
    {
        play.Touch(PixelAt(-4.4f, 0)).MoveTo(PixelAt(6.3f, 2), seconds: 1).Lift();
        play.StatesUntilIdle(leo);
        const float RightEdge = 6.4f;
        const float Margin = .4f;
        Assert.InRange(leo.Transform.Position.X, 5, RightEdge - Margin);
    }

    // In the corner, the pointer is below the ground, where a camera that looks down sees a wider area.
    [Theory]
    [InlineData("Leo", .5f)]
    [InlineData("Ball", .3f)]
    public void Dragged_object_keeps_its_usual_margin_in_the_corner_of_the_view(string name, float margin)
    {
        var target = name == "Ball" ? TestFigures.CreateProp<RotatingTouchable>(name).Transform : leo.Transform;
        var camera = Camera.Main!;
        camera.OrthographicSize = null;

        camera.Transform.SetPose(new(0, 4, -10), Angle.Euler(15, 0, 0));
        play.Wait(Time.FrameSeconds);
        play.Touch(name).MoveTo(new Vector2(Screen.Width - 1, 1), seconds: 1).Wait(.2f);

        Assert.Equal(0, target.Position.Y);
        Assert.Equal(camera.GetRightEdge(target.Position).X - margin, target.Position.X, .01f);
    }

    [Fact]
    public void Figure_falls_at_the_usual_speed_and_stays_on_its_feet_with_a_prop_in_its_hand()
    {
        const float FallHeight = 3;
        const float Gravity = 30;
        leo.Hand(LeftHand).Attach(TestFigures.CreateProp<RotatingTouchable>("Wheel"));
        leo.Transform.Position = new(0, FallHeight, 0);
        leo.animator.IsInAir = true;
        leo.TrySetState(new FallingState(Angle.LookRotation(-Vector3.UnitZ)));
        double start = Time.Now;
        play.WaitUntil(() => leo.Transform.Position.Y == 0);

        Assert.Equal(MathF.Sqrt(2 * FallHeight / Gravity), (float)(Time.Now - start), .03f);
        Assert.Equal("TurnToObjectWhileHolding", leo.StateName());
        Assert.False(leo.animator.IsInAir);
    }

    [Theory]
    [InlineData("fall")]
    [InlineData("jump")]
    [InlineData("drag")]
    public void Figure_in_the_air_is_on_the_floor_after_it_was_told_to_rest(string motion)
    {
        if (motion == "drag") play.Touch("Leo").MoveTo(PixelAt(0, 2.5f), seconds: .3f);
        else if (motion == "jump") leo.JumpTo(new SceneObject(name: "There").Transform, duration: 1, Utils.JumpCurve, curveMultiplier: 2);
        else
        {
            leo.Transform.Position = new(0, 3, 0);
            leo.TrySetState(new FallingState(Angle.LookRotation(-Vector3.UnitZ)));
        }
        play.Wait(motion == "jump" ? .8f : .1f);
        Assert.True(leo.IsInAir);

        leo.Rest();
        play.Wait(.1f);
        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.True(leo.IsIdle);
        Assert.False(leo.animator.IsInAir);
    }

    [Fact]
    public void Dragged_figure_snaps_to_seats_and_leaves_them_again()
    {
        var leftSeat = TestFigures.CreateSeat("Left", 0);
        var rightSeat = TestFigures.CreateSeat("Right", 2);
        leo.AddAttachPoints([leftSeat, rightSeat]);

        var finger = play.Touch("Leo").MoveTo(PixelAt(.2f, 1.2f), seconds: .5f).Wait(.5f);
        Assert.Equal(leftSeat, leo.AttachPoint);
        Assert.Equal(new Vector3(0, 1, 0), leo.Transform.Position);
        Assert.Equal((WalkSpeed: 0, IsInAir: false, IsIdle: true, IsSitting: true), AnimatorValues);

        finger.MoveTo(PixelAt(1, 3), seconds: .3f).Wait(.1f);
        Assert.False(leo.IsAttached);
        Assert.True(leftSeat.IsAvailable);
        Assert.Equal((WalkSpeed: 0, IsInAir: true, IsIdle: false, IsSitting: false), AnimatorValues);

        finger.MoveTo(PixelAt(2, 1), seconds: .3f).Wait(.5f).Lift();
        Assert.Equal(rightSeat, leo.AttachPoint);
        Assert.Equal("Idle", leo.StateName());
        Assert.True(leo.IsSitting);

        play.Drag("Leo", new Vector3(-1, 1.5f, 0));
        Assert.Equal("Falling", leo.StateName());
    }

    [Fact]
    public void Taken_seat_blocks_the_free_one_behind_it()
    {
        var takenSeat = TestFigures.CreateSeat("Taken", 0);
        var freeSeat = TestFigures.CreateSeat("Free", .3f);

        TestFigures.Create<MobbiTottle>(name: "Mia", 0).AttachToPoint(takenSeat);
        leo.AddAttachPoints([freeSeat, takenSeat]);
        var finger = play.Touch("Leo").MoveTo(PixelAt(-.1f, 1), seconds: .5f).Wait(.5f);
        Assert.False(leo.IsAttached);

        finger.MoveTo(PixelAt(.3f, 1), seconds: .2f).Wait(.5f);
        Assert.Equal(freeSeat, leo.AttachPoint);
    }

    // The speed of the finger is measured in every third frame.
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Finger_that_darts_past_a_taken_seat_after_a_rest_frees_the_first_seat(int frames)
    {
        var firstSeat = TestFigures.CreateSeat("First", 0);
        var takenSeat = TestFigures.CreateSeat("Taken", 1.5f);
        var lastSeat = TestFigures.CreateSeat("Last", 3);

        TestFigures.Create<MobbiTottle>(name: "Mia", 1.5f).AttachToPoint(takenSeat);
        leo.AddAttachPoints([firstSeat, takenSeat, lastSeat]);
        play.Touch("Leo").MoveTo(PixelAt(0, 1), seconds: .5f).Wait(.5f + frames * Time.FrameSeconds).MoveTo(PixelAt(1.5f, 1), seconds: 0)
            .Wait(Time.FrameSeconds).MoveTo(PixelAt(3, 1), seconds: 0).Wait(.5f);

        Assert.Equal(lastSeat, leo.AttachPoint);
        Assert.True(firstSeat.IsAvailable);
    }

    [Fact]
    public void Figure_that_no_finger_holds_leaves_the_dragging_state()
    {
        leo.animator.IsSitting = true;
        leo.TrySetState(new DraggingState());

        Assert.Equal("Dragging, TurnToObject, Idle", play.StatesUntilIdle(leo));
    }

    // The figure also lands there if it was about to touch the floor.
    [Theory]
    [InlineData(2)]
    [InlineData(.2f)]
    public void Figure_that_is_caught_in_a_jump_lands_on_its_dragging_plane(float height)
    {
        leo.DraggingPlane = DragPlane.CreateThrough(new(0, 0, -1));
        leo.Transform.Position = new(0, height, 3);
        leo.TrySetState(new DraggingState());

        play.StatesUntilIdle(leo);

        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.Equal(-1, leo.Transform.Position.Z);
    }

    [Fact]
    public void Figure_that_becomes_undraggable_during_a_drag_falls_when_it_is_released()
    {
        var finger = play.Touch("Leo").MoveTo(PixelAt(0, 2), seconds: .3f);

        leo.Object.Get<MobbiTouchInput>()!.isDraggable = false;
        finger.Lift().Wait(.1f);

        Assert.Equal("Falling", leo.StateName());
        Assert.Equal("Falling, Landing, StandUp, TurnToObject, Idle", play.StatesUntilIdle(leo));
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

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    public void Figure_that_is_caught_in_a_jump_from_its_seat_and_released_at_once_lands_on_the_floor(int frames)
    {
        var seat = TestFigures.CreateSeat("Seat", -4);
        var targetSeat = TestFigures.CreateSeat("There", 4);

        leo.AttachToPoint(seat);
        play.Wait(.1f);
        Assert.True(leo.JumpToAttachPoint(targetSeat, duration: 1, Utils.JumpCurve, curveMultiplier: 2));

        play.Wait(.3f + .5f);
        play.Touch("Leo").MoveTo(PixelAt(leo.Transform.Position.X + .5f, leo.Transform.Position.Y + .5f), frames * Time.FrameSeconds)
            .Lift();
        play.StatesUntilIdle(leo);
        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.True(seat.IsAvailable);
        Assert.True(targetSeat.IsAvailable);
    }

    (float Left, float Right, bool Both) ArmLifts => (leo.animator.GetFloat(AnimationId.LeftArmLiftAmountId),
        leo.animator.GetFloat(AnimationId.RightArmLiftAmountId), leo.animator.IsHoldingItem);
}
