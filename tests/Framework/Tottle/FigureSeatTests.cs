using Mobbi;
using Mobbi.Props;
using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

public sealed class FigureSeatTests : FigureFixture
{
    [Fact]
    public void Seat_is_reserved_while_a_figure_is_on_its_way()
    {
        var seat = TestFigures.CreateSeat("Seat", x: 2);

        Assert.True(leo.SeekAttachPoint(seat, stoppingDistance: 0));
        Assert.True(seat.IsReservedFor(leo));

        play.Wait(.5f);
        Assert.Equal(1, leo.Transform.Position.X, .05f);

        play.WaitUntil(() => leo.IsIdle, timeout: 1);
        Assert.False(seat.IsReservedFor(leo));
    }

    [Fact]
    public void Figure_sits_down_on_a_seat_above_the_floor()
    {
        Assert.True(leo.SeekAttachPoint(TestFigures.CreateSeat("Seat", x: 2), stoppingDistance: 0,
            doOnComplete: () => events.Add("there"), doAlways: () => events.Add("done")));

        play.WaitUntil(() => leo.IsIdle, timeout: 1.5f);

        Assert.Equal("there, done", TakeEvents());
        Assert.True(leo.IsAttached);
        Assert.True(leo.IsSitting);
    }

    [Fact]
    public void Sitting_figure_neither_walks_nor_turns()
    {
        var seat = TestFigures.CreateSeat("Seat", x: 2);
        leo.SeekAttachPoint(seat, stoppingDistance: 0);
        play.WaitUntil(() => leo.IsIdle, timeout: 1.5f);

        Assert.False(leo.Seek(seat.Transform));
        Assert.False(leo.TurnTo(seat.Transform));
    }

    [Fact]
    public void Figure_does_not_walk_to_a_seat_that_is_reserved_for_another_object()
    {
        var seat = TestFigures.CreateSeat("Seat", x: 2);
        seat.ReserveFor(TestFigures.CreateProp<Food>("Apple"));

        Assert.False(leo.SeekAttachPoint(seat, stoppingDistance: 0));
    }

    [Fact]
    public void Interrupted_walk_frees_its_seat()
    {
        var seat = TestFigures.CreateSeat("Seat", x: -2);
        Assert.True(leo.SeekAttachPoint(seat, stoppingDistance: 0, doOnComplete: () => events.Add("there"),
            doAlways: () => events.Add("done")));

        play.Wait(.2f);

        leo.TrySetState(new IdleState());

        Assert.Equal("done", TakeEvents());
        Assert.True(seat.IsAvailable);
    }

    [Fact]
    public void Figure_jumps_from_one_seat_to_another()
    {
        var seat = TestFigures.CreateSeat("Seat", x: 2);
        var bench = TestFigures.CreateSeat("Bench", x: 3);
        leo.AttachToPoint(seat);

        Assert.True(leo.JumpToAttachPoint(bench, duration: .2f, Utils.JumpCurve));

        play.WaitUntil(() => leo.IsIdle);
        Assert.Equal(bench, leo.AttachPoint);
        Assert.True(seat.IsAvailable);
        Assert.Null(bench.Transform.Parent);

        leo.Detach();
        Assert.Null(leo.Transform.Parent);
    }

    [Fact]
    public void Jump_without_a_duration_throws_and_does_not_reserve_the_seat()
    {
        var seat = TestFigures.CreateSeat("Seat", x: -2);

        Assert.Throws<ArgumentOutOfRangeException>(() => leo.JumpToAttachPoint(seat, duration: 0, Utils.JumpCurve));
        Assert.True(seat.IsAvailable);
    }
}
