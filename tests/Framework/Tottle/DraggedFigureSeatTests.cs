using Mobbi.Props;
using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

public sealed class DraggedFigureSeatTests : DraggedFigureFixture
{
    [Fact]
    public void Dragged_figure_snaps_to_a_seat()
    {
        var seat = TestFigures.CreateSeat("Seat", 0);
        leo.AddAttachPoints([seat]);

        DragOntoMiddleSeat();

        Assert.Equal(seat, leo.AttachPoint);
        Assert.Equal(new Vector3(0, 1, 0), leo.Transform.Position);
        Assert.Equal((WalkSpeed: 0, IsInAir: false, IsIdle: true, IsSitting: true), AnimatorValues);
    }

    [Fact]
    public void Figure_can_be_dragged_past_a_seat_that_only_takes_figures_dropped_there()
    {
        var seat = TestFigures.CreateSeat("Seat", 0);
        seat.isDropOnly = true;
        leo.AddAttachPoints([seat]);

        var finger = DragOntoMiddleSeat();
        Assert.False(leo.IsAttached);

        finger.Lift();
        Assert.Equal(seat, leo.AttachPoint);
        Assert.True(leo.IsSitting);
    }

    [Fact]
    public void Figure_that_is_dragged_on_frees_its_seat()
    {
        var seat = TestFigures.CreateSeat("Seat", 0);
        leo.AddAttachPoints([seat]);

        DragOntoMiddleSeat().MoveTo(PixelAt(1, 3), seconds: .3f).Wait(.1f);

        Assert.False(leo.IsAttached);
        Assert.True(seat.IsAvailable);
        Assert.Equal((WalkSpeed: 0, IsInAir: true, IsIdle: false, IsSitting: false), AnimatorValues);
    }

    [Fact]
    public void Figure_can_be_dragged_from_seat_to_seat()
    {
        var leftSeat = TestFigures.CreateSeat("Left", 0);
        var rightSeat = TestFigures.CreateSeat("Right", 2);
        leo.AddAttachPoints([leftSeat, rightSeat]);

        var finger = DragOntoMiddleSeat();
        Assert.Equal(leftSeat, leo.AttachPoint);

        finger.MoveTo(PixelAt(1, 3), seconds: .3f).MoveTo(PixelAt(2, 1), seconds: .3f).Wait(.5f).Lift();
        Assert.Equal(rightSeat, leo.AttachPoint);
        Assert.Equal("Idle", leo.StateName());
        Assert.True(leo.IsSitting);
    }

    [Fact]
    public void Figure_that_is_dragged_off_its_seat_falls()
    {
        leo.AddAttachPoints([TestFigures.CreateSeat("Seat", 0)]);
        DragOntoMiddleSeat().Lift();
        Assert.True(leo.IsSitting);

        play.Drag("Leo", new Vector3(-2, 1.5f, 0));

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

    [Fact]
    public void Figure_follows_the_finger_off_its_seat_in_every_frame()
    {
        var seat = TestFigures.CreateSeat("Seat", -4, y: .3f);
        leo.AddAttachPoints([seat]);
        leo.AttachToPoint(seat);
        play.Wait(.1f);
        var finger = play.Touch(PixelAt(-4, .3f));

        for (int frame = 1; frame <= 20; frame++)
        {
            finger.MoveTo(PixelAt(-4 + .1f * frame, .3f + .1f * frame), seconds: 0).Wait(Time.FrameSeconds);
            Assert.Equal(.1f * frame, leo.Transform.Position.X + 4, .01f);
        }
    }

    [Theory]
    [InlineData(.2f, 1.2f, true)]
    [InlineData(.8f, 1.2f, false)]
    [InlineData(.2f, 1.7f, false)]
    public void Figure_that_is_put_down_in_front_of_a_seat_sits_down_but_not_beside_or_below_it(float distance, float seatHeight, bool sits)
    {
        SetTallCollider();
        leo.AddAttachPoints([TestFigures.CreateSeat("Seat", 0, seatHeight)]);

        play.Drag("Leo", new Vector3(distance, .5f, 0));

        Assert.Equal(sits, leo.IsAttached);
    }

    [Theory]
    [InlineData(1.2f, false)]
    [InlineData(.8f, true)]
    public void Figure_that_is_moved_along_a_row_of_seats_only_sits_down_on_another_one(float otherSeatY, bool sits)
    {
        SetTallCollider();
        leo.AddAttachPoints([TestFigures.CreateSeat("Bench", -4, y: 1.2f), TestFigures.CreateSeat("Other seat", -3.4f, otherSeatY)]);

        play.Touch(PixelAt(-4, .5f)).MoveTo(PixelAt(-3.4f, .5f), seconds: .3f).Wait(.2f).Lift();

        Assert.Equal(sits, leo.IsAttached);
    }

    [Theory]
    [InlineData(-3.4f, false)]
    [InlineData(0, true)]
    public void Finger_that_holds_a_figure_in_front_of_a_row_of_seats_must_bring_it_to_one_farther_away(float x, bool sits)
    {
        const float SeatY = 1.2f;
        SetTallCollider();
        leo.AddAttachPoints([TestFigures.CreateSeat("First seat", -4, SeatY), TestFigures.CreateSeat("Other seat", x, SeatY)]);

        play.Touch(FlatTestScene.PixelAt(-4, SeatY)).MoveTo(FlatTestScene.PixelAt(x, SeatY), seconds: .3f).Wait(.2f).Lift();

        Assert.Equal(sits, leo.IsAttached);
    }

    [Fact]
    public void Figure_that_is_let_go_above_a_seat_lands_on_it()
    {
        SetTallCollider();
        var seat = TestFigures.CreateSeat("Seat", 0, y: 1.2f);
        leo.AddAttachPoints([seat]);

        play.Touch(PixelAt(-4, .5f)).MoveTo(PixelAt(0, 2.4f), seconds: .3f).Wait(.2f).Lift();

        Assert.Equal(seat, leo.AttachPoint);
    }

    [Fact]
    public void Figure_moves_to_another_place_on_the_same_bench()
    {
        SetTallCollider();
        var left = TestFigures.CreateSeat("Left", -4, y: 1.2f);
        var right = TestFigures.CreateSeat("Right", 0, y: 1.2f);
        right.Transform.Parent = left.Transform.Parent = new SceneObject("Bench").Transform;
        leo.AddAttachPoints([left, right]);
        leo.AttachToPoint(left);
        play.Wait(.1f);

        play.Drag("Leo", new Vector3(.2f, .5f, 0));

        Assert.Equal(right, leo.AttachPoint);
    }

    [Fact]
    public void Figure_goes_to_a_place_on_the_ground_if_its_middle_is_dropped_there()
    {
        var place = TestFigures.CreateSeat("Place", 0, y: 0);
        leo.AddAttachPoints([place]);

        play.Touch("Leo").MoveTo(PixelAt(0, -1), seconds: .3f).Wait(.2f).Lift();

        Assert.Equal(place, leo.AttachPoint);
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, -1)]
    public void Figure_that_is_pulled_off_its_seat_neither_returns_nor_takes_a_seat_farther_away(float x, float y)
    {
        SetTallCollider(width: 5);
        var seat = TestFigures.CreateSeat("Seat", 0, y: .6f);
        leo.AddAttachPoints([seat, TestFigures.CreateSeat("Farther away", 1.2f, y: .6f)]);
        leo.AttachToPoint(seat);
        play.Wait(.1f);

        play.Touch(PixelAt(0, 1)).MoveTo(PixelAt(x, 1 + y), seconds: .3f).Wait(.2f).Lift();

        Assert.False(leo.IsAttached);
    }

    [Fact]
    public void Seat_beside_a_figure_does_not_take_it_because_of_the_thing_in_its_hand()
    {
        SetTallCollider();
        var baguette = TestFigures.CreateProp<Food>("Baguette");
        baguette.Object.Require<BoxCollider>().Size = new(4, .5f, .5f);
        leo.Hand(HoldPosition.LeftHand).Attach(baguette);
        leo.AddAttachPoints([TestFigures.CreateSeat("Seat", 0, y: 1.2f)]);

        play.Drag("Leo", new Vector3(.8f, .5f, 0));

        Assert.False(leo.IsAttached);
    }

    void SetTallCollider(float width = .6f)
    {
        var collider = leo.Object.Require<BoxCollider>();
        collider.Size = new(width, 2, .6f);
        collider.Centre = new(0, 1, 0);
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

    TestFinger DragOntoMiddleSeat() => play.Touch("Leo").MoveTo(PixelAt(.2f, 1.2f), seconds: .5f).Wait(.5f);
}
