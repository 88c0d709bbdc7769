namespace Toybox.Engine.Tests;

/// <summary>Tests for drag target selection when a drag starts beside a toy.</summary>
public sealed class DragTargetTests
{
    readonly TouchScene scene = new();

    [Theory]
    // Each test object is one unit wide. A touch reaches objects within .63 units.
    [InlineData(0, .9f, "a")]
    [InlineData(0, 1.2f, "ground")]
    [InlineData(0, 1.5f, "b")]
    [InlineData(4.3f, 4.9f, "a")]
    [InlineData(4.3f, 5.2f, "a")]
    [InlineData(4, 5.2f, "bell")]
    public void Drag_goes_to_the_nearest_toy_within_reach_or_else_to_the_object_under_the_finger(float toyX, float touchX, string expected)
    {
        scene.AddGround<Backdrop>();
        scene.AddToy("a", toyX);
        scene.AddToy("b", 2.5f);
        scene.AddBox("bell", 5.5f).Add<TapListener>();

        Finger.Touch(touchX, touchX + .8f, touchX);

        Assert.Equal($"{expected} end (drag)", scene.TakeEvents()[^1]);
        Assert.Empty(scene.Errors);
    }

    [Fact]
    public void Drag_from_an_object_that_only_reacts_to_taps_moves_the_toy_beside_it()
    {
        scene.AddToy("a");
        scene.AddBox("bush", 1.2f).Add<PressListener>();

        Finger.Touch(.9f, 1.7f);

        Assert.Equal("a end (drag)", scene.TakeEvents()[^1]);
        Assert.Empty(scene.Errors);
    }

    [Fact]
    public void Object_that_also_reacts_to_the_release_keeps_a_drag_beside_a_toy()
    {
        scene.AddToy("a");
        scene.AddBox("lever", 1.2f).Add<Button>();

        Finger.Touch(.9f, 1.7f);

        Assert.Equal("button down", scene.TakePresses().Single());
    }

    [Fact]
    public void Tap_beside_a_toy_goes_to_the_object_under_the_finger_even_if_the_finger_slips()
    {
        scene.AddToy("a", x: 4.3f);
        scene.AddBox("bell", 5.5f).Add<TapListener>();

        Finger.Touch(5.2f, 5.4f);

        Assert.Equal("bell click", scene.TakeEvents()[^1]);
    }

    [Theory]
    [InlineData(.1f, "a")]
    [InlineData(.5f, "ground")]
    public void Drag_finds_a_toy_that_has_just_moved_away(float secondsAgo, string expected)
    {
        scene.AddGround<Backdrop>();
        var toy = scene.AddToy("a");

        World.Simulate(.1f);
        toy.Transform.Position = new(4, 1, 0);
        World.Simulate(secondsAgo);
        Finger.Touch(.8f, 1.5f);

        Assert.Equal($"{expected} end (drag)", scene.TakeEvents()[^1]);
        Assert.Empty(scene.Errors);
    }
}
