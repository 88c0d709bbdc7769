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

    // A finger holds it by its middle.
    static Vector2 PixelAt(float x, float y) => FlatTestScene.PixelAt(x, y + .5f);

    (float Walk, bool IsInAir, bool IsIdle, bool IsSitting) Moves =>
        (leo.animator.WalkingSpeed, leo.animator.IsInAir, leo.animator.IsIdle, leo.animator.IsSitting);

    // The finger moves a little before the drag begins.
    void AssertPosition(float x, float y) => Assert.Equal(0, Vector3.Distance(new(x, y, 0), leo.Transform.Position), .15f);

    [Fact]
    public void Along_the_floor_it_walks_and_higher_up_it_hangs()
    {
        int pointerId = play.Press("Toddler");
        play.Move(pointerId, PixelAt(-2, .3f), 1);
        AssertPosition(-2, 0);
        Assert.Equal((2, false, false, false), Moves);
        Assert.True(leo.Transform.Forward.X > .9f && leo.animator.IsDragged);
        // Slowly to the left it looks where it did.
        play.Move(pointerId, PixelAt(-2.3f, .3f), 1);
        Assert.True(leo.Transform.Forward.X > .9f);
        play.Move(pointerId, PixelAt(-4, .3f), 1);
        Assert.True(leo.Transform.Forward.X < -.9f);
        play.Wait(.2f);
        Assert.Equal((0, false, true, false), Moves);

        play.Move(pointerId, PixelAt(-4, 2), .5f).Wait(.2f);
        AssertPosition(-4, 2);
        Assert.Equal((0, true, false, false), Moves);
        play.Release(pointerId);
        Assert.False(leo.animator.IsDragged);
    }

    [Theory]
    [InlineData(.3f, "TurnToObject, Idle")]
    [InlineData(2, "Falling, Landing, StandUp, TurnToObject, Idle")]
    public void Let_go_it_stands_or_falls(float height, string does)
    {
        int pointerId = play.Press("Toddler");
        play.Move(pointerId, PixelAt(-1, .1f), .5f).Move(pointerId, PixelAt(0, height), .2f).Release(pointerId);
        // A fall is too short to turn all the way.
        if (height > 1) leo.Transform.Rotation = Quaternion.Identity;
        Assert.Equal(does, play.StatesUntilIdle(leo));
        Assert.Equal((0, false, true, false), Moves);
        Assert.Equal(0, leo.Transform.Position.Y);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_finger_that_is_too_quick_to_be_followed_has_taken_it_along_all_the_same(float height)
    {
        leo.DraggingPlane = DragPlane.CreateThrough(new(0, 0, -1));
        int pointerId = play.Press("Toddler");
        Pointers.Move(pointerId, PixelAt(-2, height));
        play.Wait(Time.FrameSeconds);
        Pointers.Release(pointerId);
        play.StatesUntilIdle(leo);
        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.Equal(-1, leo.Transform.Position.Z);
        Assert.Equal(-2, leo.Transform.Position.X, .3f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(20)]
    public void Who_sits_waves_at_once_to_a_finger_that_has_only_slipped(int frames)
    {
        leo.AddAttachPoint(TestFigures.CreateSeat("Chair", -4));
        leo.AttachToPoint(leo.attachPoints[0]);
        play.Wait(.1f);
        int pointerId = play.Press("Toddler");
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(20, 0), frames * Time.FrameSeconds).Release(pointerId).Wait(.1f);
        Assert.Equal("SittingWaving", leo.StateName());
        Assert.True(leo.IsAttached);
    }

    [Fact]
    public void Taken_by_an_arm_to_the_edge_it_stays_where_a_finger_finds_it_again()
    {
        int pointerId = play.Press(FlatTestScene.PixelAt(-4.4f, .5f));
        play.Move(pointerId, PixelAt(6.3f, 2), 1).Release(pointerId);
        play.StatesUntilIdle(leo);
        Assert.InRange(leo.Transform.Position.X, 5, 6.4f - .4f);
    }

    // Down there the finger points below the ground, where a camera that looks down sees more to the left and to the right.
    [Theory]
    [InlineData("Toddler", .5f)]
    [InlineData("Ball", .3f)]
    public void In_the_corner_of_the_picture_it_stays_as_far_inside_as_anywhere(string name, float margin)
    {
        var target = name == "Ball" ? TestFigures.CreateProp<RotatingTouchable>(name).Transform : leo.Transform;
        var camera = Camera.Main!;
        camera.OrthographicSize = null;
        camera.Transform.SetPose(new(0, 4, -10), Angle.Euler(15, 0, 0));
        play.Wait(Time.FrameSeconds);
        int pointerId = play.Press(name);
        play.Move(pointerId, new Vector2(Screen.Width - 1, 1), 1).Wait(.2f);
        Assert.Equal(0, target.Position.Y);
        Assert.Equal(camera.GetRightEdge(target.Position).X - margin, target.Position.X, .01f);
    }

    [Fact]
    public void It_falls_as_things_do_and_not_on_its_bottom_with_something_in_hand()
    {
        leo.Hand(LeftHand).Attach(TestFigures.CreateProp<RotatingTouchable>("Wheel"));
        leo.Transform.Position = new(0, 3, 0);
        leo.animator.IsInAir = true;
        leo.TrySetState(new FallingState(Angle.LookRotation(-Vector3.UnitZ)));
        double start = Time.Now;
        play.WaitUntil(() => leo.Transform.Position.Y == 0);
        Assert.Equal(MathF.Sqrt(2 * 3 / 30f), (float)(Time.Now - start), .03f);
        Assert.Equal("TurnToObjectWhileHolding", leo.StateName());
        Assert.False(leo.animator.IsInAir);
    }

    [Theory]
    [InlineData("fall")]
    [InlineData("jump")]
    [InlineData("drag")]
    public void Whatever_ends_its_way_through_the_air_does_not_leave_it_there(string way)
    {
        if (way == "drag") play.Move(play.Press("Toddler"), FlatTestScene.PixelAt(0, 3), .3f);
        else if (way == "jump") leo.JumpTo(new SceneObject("There").Transform, 1, Utils.JumpCurve, 2);
        else
        {
            leo.Transform.Position = new(0, 3, 0);
            leo.TrySetState(new FallingState(Angle.LookRotation(-Vector3.UnitZ)));
        }
        play.Wait(way == "jump" ? .8f : .1f);
        Assert.True(leo.IsInAir);
        leo.Rest();
        play.Wait(.1f);
        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.True(leo.IsIdle);
        Assert.False(leo.animator.IsInAir);
    }

    [Fact]
    public void Seats_pull_it_in_and_let_it_go_again()
    {
        var left = TestFigures.CreateSeat("Left", 0);
        var right = TestFigures.CreateSeat("Right", 2);
        leo.AddAttachPoints([left, right]);
        int pointerId = play.Press("Toddler");
        play.Move(pointerId, PixelAt(.2f, 1.2f), .5f).Wait(.5f);
        Assert.Equal(left, leo.AttachPoint);
        Assert.Equal(new Vector3(0, 1, 0), leo.Transform.Position);
        Assert.Equal((0, false, true, true), Moves);

        play.Move(pointerId, PixelAt(1, 3), .3f).Wait(.1f);
        Assert.False(leo.IsAttached);
        Assert.True(left.IsAvailable);
        Assert.Equal((0, true, false, false), Moves);

        play.Move(pointerId, PixelAt(2, 1), .3f).Wait(.5f).Release(pointerId);
        Assert.Equal(right, leo.AttachPoint);
        Assert.Equal("Idle", leo.StateName());
        Assert.True(leo.IsSitting);
        play.Drag("Toddler", new Vector3(-1, 1.5f, 0));
        Assert.Equal("Falling", leo.StateName());
    }

    [Fact]
    public void A_seat_that_is_taken_hides_the_one_behind()
    {
        var taken = TestFigures.CreateSeat("Taken", 0);
        var free = TestFigures.CreateSeat("Free", .3f);
        TestFigures.Create<MobbiTottle>("Mia", 0).AttachToPoint(taken);
        leo.AddAttachPoints([free, taken]);
        int pointerId = play.Press("Toddler");
        play.Move(pointerId, PixelAt(-.1f, 1), .5f).Wait(.5f);
        Assert.False(leo.IsAttached);
        play.Move(pointerId, PixelAt(.3f, 1), .2f).Wait(.5f);
        Assert.Equal(free, leo.AttachPoint);
    }

    // How fast a finger is, is measured in every third frame.
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_finger_that_rests_and_then_darts_past_a_full_seat_leaves_the_first_one_free(int frames)
    {
        var first = TestFigures.CreateSeat("First", 0);
        var taken = TestFigures.CreateSeat("Taken", 1.5f);
        var last = TestFigures.CreateSeat("Last", 3);
        TestFigures.Create<MobbiTottle>("Mia", 1.5f).AttachToPoint(taken);
        leo.AddAttachPoints([first, taken, last]);
        int pointerId = play.Press("Toddler");
        play.Move(pointerId, PixelAt(0, 1), .5f).Wait(.5f + frames * Time.FrameSeconds);
        play.Move(pointerId, PixelAt(1.5f, 1), 0).Wait(Time.FrameSeconds).Move(pointerId, PixelAt(3, 1), 0).Wait(.5f);
        Assert.Equal(last, leo.AttachPoint);
        Assert.True(first.IsAvailable);
    }

    [Fact]
    public void A_finger_that_is_gone_already_leaves_nobody_hanging()
    {
        leo.animator.IsSitting = true;
        leo.TrySetState(new DraggingState());
        Assert.Equal("Dragging, TurnToObject, Idle", play.StatesUntilIdle(leo));

        // Caught in a jump, also just before it lands, it comes down where it would have been carried.
        leo.DraggingPlane = DragPlane.CreateThrough(new(0, 0, -1));
        foreach (float height in (ReadOnlySpan<float>)[2, .2f])
        {
            leo.Transform.Position = new(0, height, 3);
            leo.TrySetState(new DraggingState());
            play.StatesUntilIdle(leo);
            Assert.Equal(0, leo.Transform.Position.Y);
            Assert.Equal(-1, leo.Transform.Position.Z);
        }

        // Untouchable all of a sudden: its drag ends then.
        int pointerId = play.Press("Toddler");
        play.Move(pointerId, PixelAt(0, 2), .3f);
        leo.Object.Get<MobbiTouchInput>()!.isDraggable = false;
        play.Release(pointerId).Wait(.1f);
        Assert.Equal("Falling", leo.StateName());
        Assert.Equal("Falling, Landing, StandUp, TurnToObject, Idle", play.StatesUntilIdle(leo));
    }

    [Fact]
    public void Arms_hold_what_they_are_given()
    {
        var ball = TestFigures.CreateProp<RotatingTouchable>("Ball", BothHands | LeftHand);
        leo.Hand(LeftHand).Attach(ball);
        play.Wait(.5f);
        Assert.Equal((.5f, 0, false), Arms);
        ball.Detach();
        play.Wait(.5f);
        leo.Hand(BothHands).Attach(ball);
        Assert.Equal((0, 0, true), Arms);
        ball.Detach();
        Assert.Equal((0, 0, false), Arms);

        // What was promised to it comes also while it laughs.
        leo.Hand(LeftHand).ReserveFor(ball);
        leo.Laugh();
        leo.Hand(LeftHand).Attach(ball);
        play.Wait(2);
        Assert.Equal((.5f, 0, false), Arms);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    public void Caught_in_a_jump_from_its_seat_and_let_go_at_once_it_comes_down(int frames)
    {
        var seat = TestFigures.CreateSeat("Seat", -4);
        var there = TestFigures.CreateSeat("There", 4);
        leo.AttachToPoint(seat);
        play.Wait(.1f);
        Assert.True(leo.JumpToAttachPoint(there, 1, Utils.JumpCurve, 2));
        play.Wait(.3f + .5f);
        int pointerId = play.Press("Toddler");
        play.Move(pointerId, FlatTestScene.PixelAt(leo.Transform.Position.X + .5f, leo.Transform.Position.Y + 1),
            frames * Time.FrameSeconds).Release(pointerId);
        play.StatesUntilIdle(leo);
        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.True(seat.IsAvailable);
        Assert.True(there.IsAvailable);
    }

    (float Left, float Right, bool Both) Arms => (leo.animator.GetFloat(AnimationId.LeftArmLiftAmountId),
        leo.animator.GetFloat(AnimationId.RightArmLiftAmountId), leo.animator.IsHoldingItem);
}
