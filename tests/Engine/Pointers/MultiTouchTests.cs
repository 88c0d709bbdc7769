namespace Toybox.Engine.Tests;

public sealed class MultiTouchTests
{
    readonly TouchScene scene = new();

    [Fact]
    public void Several_fingers_can_drag_several_toys()
    {
        var a = scene.AddToy("a", -2);
        var b = scene.AddToy("b", 2);

        Pointers.Press(1, TouchScene.PixelAt(-2));
        Pointers.Press(2, TouchScene.PixelAt(2));
        World.Step();
        Pointers.Move(2, TouchScene.PixelAt(3));
        Pointers.Move(1, TouchScene.PixelAt(-3));
        Finger.Move(-4);
        Assert.Equal(["a down", "b down", "a begin (drag)", "a drag (drag)", "b begin (drag)", "b drag (drag)"], scene.TakeEvents());
        Assert.Equal(new Vector2(-200, 0), a.pressedPointer!.Delta);
        Assert.Equal(new Vector2(100, 0), b.pressedPointer!.Delta);

        Finger.Release();
        Assert.Equal(Vector2.Zero, b.pressedPointer.Delta);
        Assert.False(a.pressedPointer.IsDown);
        Assert.True(b.pressedPointer.IsDown);
        Assert.Equal(["a up (drag)", "a end (drag)"], scene.TakeEvents());
    }

    [Fact]
    public void Losing_focus_ends_all_touches_without_clicks()
    {
        scene.AddToy("a", -2);
        scene.AddToy("b", 2);

        Pointers.Press(1, TouchScene.PixelAt(-2));
        Pointers.Press(2, TouchScene.PixelAt(2));
        World.Step();
        Finger.Move(-1.8f);
        PointerEventRecorder.events.Clear();
        Keyboard.Press(Key.Space);
        World.SetFocus(false);
        Assert.Equal(["b up", "a up (drag)", "a end (drag)"], scene.TakeEvents());

        Finger.Release();
        Assert.Empty(scene.TakeEvents());
        Assert.False(Keyboard.IsAnyDown);
    }
}
