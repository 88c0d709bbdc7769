using Mobbi;
using Mobbi.Props;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class FigureTapTests : FigureFixture
{
    [Fact]
    public void Tap_triggers_a_random_reaction()
    {
        for (int i = 0; i < 1000; i++)
        {
            leo.TrySetState(new IdleState());
            TapAtOnce();
            events.Add(leo.StateName());
        }
        Assert.InRange(events.Count(state => state == "Farting"), 60, 140);
        Assert.InRange(events.Count(state => state == "Laughing"), 340, 460);
        Assert.InRange(events.Count(state => state == "Waving"), 430, 570);
    }

    [Fact]
    public void Figure_does_not_react_to_a_tap_that_was_handled()
    {
        leo.OnTap += _ => leo.IsTapHandled = true;
        TapAtOnce();
        Assert.Equal("Idle", leo.StateName());
        Assert.False(leo.IsTapHandled);
    }

    [Fact]
    public void Tapped_figure_waves_from_its_seat_unless_it_holds_a_prop()
    {
        leo.AttachToPoint(TestFigures.CreateSeat("Seat", 0));
        play.Tap("Leo");
        Assert.Equal("SittingWaving", leo.StateName());

        play.WaitUntil(() => leo.IsIdle);
        leo.Hand(LeftHand).Attach(TestFigures.CreateProp<RotatingTouchable>("Wheel", y: 3));
        play.Tap("Leo");
        Assert.Equal("Idle", leo.StateName());
    }

    /// <summary>Taps the figure within a single frame, which a simulated finger cannot do.</summary>
    void TapAtOnce()
    {
        var input = leo.Require<MobbiTouchInput>();
        var pointer = new PointerEvent();
        input.OnPointerDown(pointer);
        input.OnPointerUp(pointer);
    }
}
