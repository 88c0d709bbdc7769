namespace Toybox.Engine.Tests;

public sealed class MultiTouchTests
{
    readonly TouchScene scene = new();
    readonly PointerEventRecorder a;
    readonly PointerEventRecorder b;

    public MultiTouchTests()
    {
        a = scene.AddToy("a", -2);
        b = scene.AddToy("b", 2);
    }

    [Fact]
    public void Several_fingers_can_drag_several_toys()
    {
        PressBothToys();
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
        PressBothToys();
        Finger.Move(-1.8f);
        scene.TakeEvents();
        Keyboard.Press(Key.Space);
        World.SetFocus(false);
        Assert.Equal(["b up", "a up (drag)", "a end (drag)"], scene.TakeEvents());

        Finger.Release();
        Assert.Empty(scene.TakeEvents());
        Assert.False(Keyboard.IsAnyDown);
    }

    // Presses toy a with the first and toy b with the second finger.
    static void PressBothToys()
    {
        Pointers.Press(1, TouchScene.PixelAt(-2));
        Pointers.Press(2, TouchScene.PixelAt(2));
        World.Step();
    }
}
