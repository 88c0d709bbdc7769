using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class DragCostTests : TeddyTestBase
{
    [Fact]
    public void Dragging_allocates_nothing()
    {
        for (int i = 0; i < 5; i++) AddPeg($"{i}", i);
        AddHolder("Anna", 4);
        var finger = Drag(1);
        teddy.events.EnsureCapacity(2000);

        Allocations.AssertNone(() =>
        {
            for (int i = 0; i < 200; i++) Move(i);
        });

        // Moves the pointer within reach of one peg, so that no event is recorded.
        void Move(int i)
        {
            Pointers.Move(finger.PointerId, PixelAt(1 + i % 10 * .02f, .5f));
            World.Step();
        }
    }
}
