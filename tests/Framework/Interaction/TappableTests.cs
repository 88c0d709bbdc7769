using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TappableTests : TouchTestBase
{
    [Fact]
    public void Tappable_accepts_only_taps_whatever_the_scene_has_enabled()
    {
        var box = AddBox("Bell", 3);
        box.Add<MobbiTouchInput>(static touch => touch.isSwipeable = true);

        var bell = box.Add<Bell>();

        Assert.True(bell is { IsTappable: true, IsLongPressable: false, IsDraggable: false, IsSwipeable: false });
    }

    [Fact]
    public void Tap_rings_the_bell()
    {
        var bell = AddBox("Bell", 3).Add<Bell>();

        play.Touch(PixelAt(3), frames: 2);

        Assert.Equal(1, bell.rings);
    }

    [Fact]
    public void Long_drag_on_a_tappable_is_no_tap()
    {
        var bell = AddBox("Bell", 3).Add<Bell>();

        play.Touch(PixelAt(3), frames: 2, PixelAt(4));

        Assert.Equal(0, bell.rings);
    }

    [Fact]
    public void Short_drag_on_a_tappable_is_a_tap()
    {
        var bell = AddBox("Bell", 3).Add<Bell>();
        play.Touch(PixelAt(3), frames: 2, PixelAt(3.2f));
        play.Touch(PixelAt(3), frames: 30, PixelAt(3, .2f));

        Assert.Equal(2, bell.rings);
    }

    [Fact]
    public void Cancelled_touch_is_no_tap()
    {
        var bell = AddBox("Bell", 3).Add<Bell>();
        var finger = play.Touch(PixelAt(3)).MoveTo(PixelAt(3.2f));

        bell.CancelDrag();
        finger.Lift();

        Assert.Equal(0, bell.rings);
    }

    [Fact]
    public void Object_can_be_untouchable_from_the_start()
    {
        var bell = AddBox("Bell", 3).Add<Bell>(bell => bell.IsTouchable = false);
        play.Touch(PixelAt(3), frames: 2);
        Assert.Equal(0, bell.rings);

        bell.IsTouchable = true;
        play.Touch(PixelAt(3), frames: 2);
        Assert.Equal(1, bell.rings);
        Assert.Single(bell.GetAll<MobbiTouchInput>());
    }
}
