namespace Toybox.Engine.Tests;

public sealed class TouchTransferTests
{
    readonly TouchScene scene = new();

    [Fact]
    public void Drag_can_be_transferred_to_a_new_object()
    {
        var strip = scene.AddToy("strip");
        var other = scene.AddToy("other", 4);
        PointerEventRecorder? brick = null;
        strip.onDragged = pointer =>
        {
            brick = scene.AddToy("brick", 0, -3);
            Pointers.Transfer(pointer, brick.Object);
            strip.OnDragEnd(pointer);
        };

        Pointers.Press(2, TouchScene.PixelAt(4));
        Finger.Touch(0, .5f, .6f, .4f);

        string[] expected =
        [
            "other down", "strip down", "strip begin (drag)", "strip drag (drag)",
            "brick down (drag)", "brick begin (drag)", "strip end (drag)",
            "brick drag (drag)", "brick drag (drag)", "brick up (drag)", "brick click (drag)", "brick end (drag)",
        ];
        Assert.Equal(expected, scene.TakeEvents());
        Assert.Same(strip.pressedPointer, brick!.pressedPointer);
        Assert.True(other.pressedPointer!.IsDown);
    }

    [Fact]
    public void Handler_can_redirect_a_touch()
    {
        var dispenser = scene.AddToy("dispenser");
        var item = scene.AddToy("item", 3);
        dispenser.onPressed = pointer =>
        {
            pointer.Pressed = item.Object;
            pointer.Dragged = item.Object;
            item.OnPointerDown(pointer);
        };

        Finger.Touch(0, .5f);

        string[] expected = ["dispenser down", "item down", "item begin (drag)", "item drag (drag)", "item up (drag)", "item end (drag)"];
        Assert.Equal(expected, scene.TakeEvents());
    }
}
