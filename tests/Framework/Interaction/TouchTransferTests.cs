using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TouchTransferTests : TouchInputTestBase
{
    [Fact]
    public void Gesture_can_be_transferred_to_a_new_object()
    {
        toy.isTappable = false;
        toy.isDraggable = false;
        toy.isLongPressable = false;
        var finger = play.Touch(PixelAt(0));
        var brick = LogTouches(AddBox("Brick", 5).Add<MobbiTouchInput>());
        Pointers.Transfer(Pointers.Fingers[0], brick.Object);
        finger.MoveTo(PixelAt(1), seconds: 0).Lift();

        Assert.Equal("TouchBegin, DragBegin, DragUpdate 100 px, DragEnd 100 px, TouchEnd", TakeEvents());
    }

    [Fact]
    public void Copy_of_a_touched_object_has_no_touch_but_the_same_gestures()
    {
        play.Touch(PixelAt(0));
        toy.SetInteractive(false);
        var copy = LogTouches(toy.Object.Copy(position: new(3, 0, 0)).Get<MobbiTouchInput>()!);
        copy.SetInteractive(true);
        play.Touch(PixelAt(3), frames: 2);
        Assert.EndsWith("TouchBegin, Tap 0.03, TouchEnd", TakeEvents());
    }
}
