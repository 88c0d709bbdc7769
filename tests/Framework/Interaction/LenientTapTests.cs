using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class LenientTapTests : TouchTestBase
{
    [Fact]
    public void Long_press_is_also_a_tap_unless_it_was_handled()
    {
        const string LongPressEvents = "touch begin, TouchBegin, press begin, LongPressBegin, press end 0.2, LongPressEnd 0.2, ";
        play.Touch(PixelAt(0), frames: 30);
        Assert.Equal(LongPressEvents + "tap, Tap, touch end, TouchEnd", toy.TakeEvents());

        toy.recorded = entry =>
        {
            if (entry == "press begin") Pointers.Fingers[0].CanClick = false;
        };
        play.Touch(PixelAt(0), frames: 30);
        Assert.Equal(LongPressEvents + "touch end, TouchEnd", toy.TakeEvents());
    }

    [Theory]
    [InlineData(.2f, 0, false, true)]
    [InlineData(.2f, .1f, false, true)]
    // The cup is carried away or put on a seat.
    [InlineData(1, 0, false, false)]
    [InlineData(.2f, 0, true, false)]
    public void Short_drag_on_a_draggable_object_is_also_a_tap(float distance, float endDistance, bool isSeated, bool isTapped)
    {
        var cup = AddBox("Cup", 3).Add<BaseProp>();
        var seat = AddBox("Seat", -3).Add<AttachPoint>();
        List<string> events = [];
        cup.OnDragEnd += (_, _) =>
        {
            events.Add("let go");
            if (isSeated) cup.AttachToPoint(seat);
        };
        cup.OnTap += _ => events.Add("tapped");

        play.Touch(PixelAt(3), frames: 2, PixelAt(3 + distance), PixelAt(3 + endDistance));
        Assert.Equal(isTapped ? ["let go", "tapped"] : ["let go"], events);
    }

    [Fact]
    public void Drag_that_was_handled_at_its_beginning_is_no_tap()
    {
        toy.OnDragBegin += static (_, pointer) => pointer.CanClick = false;
        play.Touch(PixelAt(0), frames: 2, PixelAt(.2f));
        Assert.DoesNotContain("tap", toy.TakeEvents());
    }

    [Fact]
    public void Long_press_taps_an_object_that_moves_away()
    {
        var bell = AddBox("Bell", 3).Add<Bell>();

        PressWhile(() => bell.Transform.Position = new(6, 0, 0));

        Assert.Equal(1, bell.rings);
    }

    [Fact]
    public void Long_press_does_not_tap_an_object_that_is_disabled_meanwhile()
    {
        var bell = AddBox("Bell", 3).Add<Bell>();

        PressWhile(() =>
        {
            bell.IsTouchable = false;
            bell.IsTouchable = true;
        });
        PressWhile(() => bell.Object.IsActive = false);

        Assert.Equal(0, bell.rings);
    }

    // Presses the bell for half a second, and calls an action shortly before the finger is lifted.
    void PressWhile(Action action)
    {
        var finger = play.Touch(PixelAt(3));
        play.Wait(.4f);
        action();
        finger.Wait(.1f).Lift();
    }
}
