namespace Toybox.Engine.Tests;

public sealed class TouchEventTests
{
    readonly TouchScene scene = new();

    [Fact]
    public void Touch_that_hardly_moves_is_a_click()
    {
        scene.AddToy("a");
        Finger.Touch(0, .09f);
        Assert.Equal(["a down", "a up", "a click"], scene.TakeEvents());
        Assert.Empty(Pointers.Fingers);
    }

    [Fact]
    public void Short_drag_is_also_a_click()
    {
        scene.AddToy("a");
        Finger.Touch(0, .1f, .2f);
        string[] expected =
            ["a down", "a begin (drag)", "a drag (drag)", "a drag (drag)", "a up (drag)", "a click (drag)", "a end (drag)"];
        Assert.Equal(expected, scene.TakeEvents());
        Assert.Empty(Pointers.Fingers);
    }

    [Fact]
    public void Long_drag_is_no_click()
    {
        scene.AddToy("a");
        Finger.Touch(0, 2);
        Assert.Equal(["a down", "a begin (drag)", "a drag (drag)", "a up (drag)", "a end (drag)"], scene.TakeEvents());
        Assert.Empty(Pointers.Fingers);
    }

    [Fact]
    public void Every_touch_lasts_at_least_one_frame()
    {
        scene.AddToy("a");
        Pointers.Press(1, TouchScene.PixelAt(0));
        Pointers.Release(1);
        Pointers.Press(1, TouchScene.PixelAt(0));
        Pointers.Release(1);

        World.Step();
        Assert.Equal(["a down"], scene.TakeEvents());
        Assert.True(Pointers.Fingers[0].IsNew);

        World.Step();
        Assert.Equal(["a up", "a click", "a down"], scene.TakeEvents());

        World.Step();
        Assert.Equal(["a up", "a click"], scene.TakeEvents());

        World.Step();
        Assert.Empty(Pointers.Fingers);
    }
}
