using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TouchableCopyTests : TouchTestBase
{
    [Fact]
    public void Removed_touchable_receives_no_events()
    {
        toy.Remove();
        play.Wait(Time.FrameSeconds).Touch(PixelAt(0), frames: 2);
        Assert.Equal("", toy.TakeEvents());
    }

    [Fact]
    public void Copy_of_a_touchable_receives_each_gesture_once()
    {
        var copy = toy.Object.Copy(position: new(3, 0, 0)).Get<TouchRecorder>()!;
        int taps = 0;
        copy.recorded = entry => taps += entry == "Tap" ? 1 : 0;
        play.Touch(PixelAt(3), frames: 2);
        Assert.Equal(1, taps);
        Assert.Equal("", toy.TakeEvents());
    }

    [Fact]
    public void Touches_allocate_nothing()
    {
        var counter = AddBox("Quiet", 5).Add<DragCounter>();
        Pointers.Press(1, PixelAt(5));

        Allocations.AssertNone(static () => Drag(frames: 200));

        Assert.True(counter.drags > 300);

        static void Drag(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                Pointers.Move(1, PixelAt(i % 10 * .3f));
                World.Step();
            }
        }
    }

    sealed class DragCounter : AbstractTouchable
    {
        public int drags;

        protected override void HandleDragUpdate(PointerEvent eventData) => drags++;
    }
}
