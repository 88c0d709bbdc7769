namespace Toybox.Engine.Tests;

public sealed class TouchCancelTests
{
    readonly TouchScene scene = new();

    [Fact]
    public void Disabling_an_object_ends_its_touches()
    {
        var toy = scene.AddToy("toy");
        Finger.Press(0);
        Finger.Move(1);
        PointerEventRecorder.events.Clear();
        toy.Object.IsActive = false;
        World.Step();
        Assert.Equal(["toy up (drag)", "toy end (drag)"], scene.TakeEvents());
        Assert.True(toy.pressedPointer!.IsDown);

        toy.Object.IsActive = true;
        Pointers.Move(1, TouchScene.PixelAt(0));
        Finger.Release();
        Assert.Empty(scene.TakeEvents());
    }

    [Fact]
    public void Disabling_a_collider_ends_a_press()
    {
        var toy = scene.AddToy("toy");
        Finger.Press(0);

        toy.Get<BoxCollider>()!.IsEnabled = false;
        World.Step();
        Finger.Release();

        Assert.Equal(["toy down", "toy up"], scene.TakeEvents());
    }

    [Fact]
    public void Disabling_a_collider_does_not_end_a_drag()
    {
        var toy = scene.AddToy("toy");
        Finger.Press(0);
        Finger.Move(.5f);
        PointerEventRecorder.events.Clear();

        toy.Get<BoxCollider>()!.IsEnabled = false;
        World.Step();
        Finger.Move(.6f);

        Assert.Equal(["toy drag (drag)"], scene.TakeEvents());
        Assert.Empty(scene.Errors);
    }

    [Fact]
    public void Destroying_an_object_ends_a_drag_without_events()
    {
        var toy = scene.AddToy("toy");
        Finger.Press(0);
        Finger.Move(.5f);
        PointerEventRecorder.events.Clear();

        toy.Object.Destroy();
        World.Step();
        Pointers.Move(1, TouchScene.PixelAt(.7f));
        Finger.Release();

        Assert.Empty(scene.TakeEvents());
        Assert.Empty(scene.Errors);
    }
}
