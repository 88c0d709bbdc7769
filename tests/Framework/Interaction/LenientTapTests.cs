using Mobbi;
using Mobbi.Props;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class LenientTapTests : TouchTestBase
{
    const float CupX = 3;

    readonly List<string> cupEvents = [];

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
    [InlineData(0)]
    [InlineData(.1f)]
    public void Short_drag_of_an_object_that_follows_the_finger_is_only_a_tap(float endDistance)
    {
        AddCup();

        play.Touch(PixelAt(CupX), frames: 2, PixelAt(CupX + .2f), PixelAt(CupX + endDistance));

        Assert.Equal(["tapped"], cupEvents);
    }

    [Fact]
    public void Carrying_an_object_away_and_back_is_no_tap()
    {
        AddCup();

        play.Touch(PixelAt(CupX), frames: 2, PixelAt(CupX + 1), PixelAt(CupX));

        Assert.Equal(["let go"], cupEvents);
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

    BaseProp AddCup()
    {
        var cup = AddBox("Cup", CupX).Add<BaseProp>();
        cup.OnDragEnd += (_, _) => cupEvents.Add("let go");
        cup.OnTap += _ => cupEvents.Add("tapped");
        return cup;
    }
}
