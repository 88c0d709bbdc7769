namespace Toybox.Engine.Tests;

public sealed class DragAndDropTests
{
    sealed class Basket : Component, IDrop, IPointerEnter, IPointerExit
    {
        public void OnDrop(PointerEvent pointer) => PointerEventLog.Record($"{pointer.Dragged!.Name} dropped");

        public void OnPointerEnter(PointerEvent pointer) => PointerEventLog.Record("enter");

        public void OnPointerExit(PointerEvent pointer) => PointerEventLog.Record("exit");
    }

    sealed class DragCounter : Component, IDrag
    {
        public int drags;

        public void OnDrag(PointerEvent pointer) => drags++;
    }

    readonly TouchScene scene = new();

    [Fact]
    public void Drop_and_hover_events_go_to_the_object_below()
    {
        var basket = scene.AddBox("basket", 2, 5);
        basket.Add<Basket>();
        scene.AddBox("bottom", 2, 4, basket.Transform);
        var egg = scene.AddToy("egg");
        egg.onDragged = pointer => egg.Transform.Position = new(TouchScene.GetX(pointer.Position), 0, 0);

        Finger.Touch(0, 1, 2);
        Assert.Equal(["egg up (drag)", "egg dropped", "egg end (drag)"], scene.TakeEvents()[^3..]);

        egg.Object.IsActive = false;
        Finger.Touch(0, 2, 1.9f, 0);
        Assert.Equal(["enter", "exit"], scene.TakeEvents());
    }

    [Fact]
    public void Dragging_does_not_allocate()
    {
        scene.AddBox("toy");
        var counter = scene.AddBox("still", z: -1).Add<DragCounter>();
        Pointers.Press(1, TouchScene.PixelAt(0));
        Drag(frames: 200);

        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        Drag(frames: 200);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);
        Assert.True(counter.drags > 300);

        static void Drag(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                Pointers.Move(1, TouchScene.PixelAt(i % 10 * .3f));
                Pointers.Step();
            }
        }
    }
}
