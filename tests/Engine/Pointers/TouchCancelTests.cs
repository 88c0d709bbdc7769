namespace Toybox.Engine.Tests;

public sealed class TouchCancelTests
{
    readonly TouchScene scene = new();
    readonly PointerEventRecorder toy;

    public TouchCancelTests() => toy = scene.AddToy("toy");

    [Fact]
    public void Disabling_an_object_ends_its_drag_but_not_the_touch()
    {
        BeginDrag();

        toy.Object.IsActive = false;
        World.Step();

        Assert.Equal(["toy up (drag)", "toy end (drag)"], scene.TakeEvents());
        Assert.True(toy.pressedPointer!.IsDown);
    }

    [Fact]
    public void Object_that_is_enabled_again_gets_no_more_events_of_the_touch()
    {
        BeginDrag();
        toy.Object.IsActive = false;
        World.Step();
        scene.TakeEvents();

        toy.Object.IsActive = true;
        Finger.Move(0);
        Finger.Release();

        Assert.Empty(scene.TakeEvents());
    }

    [Fact]
    public void Disabling_a_collider_ends_a_press()
    {
        Finger.Press(0);

        toy.Get<BoxCollider>()!.IsEnabled = false;
        World.Step();
        Finger.Release();

        Assert.Equal(["toy down", "toy up"], scene.TakeEvents());
    }

    [Fact]
    public void Disabling_a_collider_does_not_end_a_drag()
    {
        BeginDrag();

        toy.Get<BoxCollider>()!.IsEnabled = false;
        World.Step();
        Finger.Move(.6f);

        Assert.Equal(["toy drag (drag)"], scene.TakeEvents());
        Assert.Empty(scene.Errors);
    }

    [Fact]
    public void Destroying_an_object_ends_a_drag_without_events()
    {
        BeginDrag();

        toy.Object.Destroy();
        World.Step();
        Finger.Move(.7f);
        Finger.Release();

        Assert.Empty(scene.TakeEvents());
        Assert.Empty(scene.Errors);
    }

    void BeginDrag()
    {
        Finger.Press(0);
        Finger.Move(.5f);
        Assert.Contains("toy begin (drag)", scene.TakeEvents());
    }
}
