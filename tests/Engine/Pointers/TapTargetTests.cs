namespace Toybox.Engine.Tests;

/// <summary>Tests for tap target selection when a tap narrowly misses a button, or when an object moves during the tap.</summary>
public sealed class TapTargetTests
{
    // X position at which a touch narrowly misses a button at the origin.
    const float BesideButtonX = .8f;

    readonly TouchScene scene = new();

    [Theory]
    [InlineData(0)]
    [InlineData(.9f)]
    public void Tap_beside_a_button_clicks_it(float seconds)
    {
        AddButtonOnBackdrop();

        Pointers.Press(1, TouchScene.PixelAt(BesideButtonX));
        World.Simulate(seconds);
        Pointers.Release(1);
        World.Simulate(.1f);

        Assert.Equal(["ground down", "ground up", "ground click", "button down", "button up", "button click"], scene.TakeEvents());
    }

    [Fact]
    public void Drag_beside_a_button_does_not_click_it()
    {
        AddButtonOnBackdrop();

        Finger.Touch(BesideButtonX, 1.5f);
        World.Simulate(.1f);

        Assert.DoesNotContain("button click", scene.TakeEvents());
    }

    void AddButtonOnBackdrop()
    {
        scene.AddGround<Backdrop>();
        scene.AddBox("button").Add<Button>();
    }

    [Fact]
    public void Tap_beside_a_moving_button_goes_to_the_button_that_was_nearest_at_first()
    {
        scene.AddGround<Backdrop>();
        var first = scene.AddBox("first").Add<TapListener>();
        scene.AddBox("second", 1.8f).Add<TapListener>();

        Finger.Press(.8f);
        first.Transform.Position = new(-.25f, 0, 0);
        Pointers.Release(1);
        World.Simulate(.1f);

        Assert.Equal("first click", scene.TakeEvents()[^1]);
    }

    [Fact]
    public void Tap_counts_even_if_the_object_moves_away_from_the_finger()
    {
        var swaying = scene.AddToy("a");
        scene.AddToy("behind", z: 3);

        Finger.Press(0);
        swaying.Transform.Position = new(2, 0, 0);
        World.Step();
        Finger.Release();

        Assert.Equal(["a down", "a up", "a click"], scene.TakeEvents());
    }
}
