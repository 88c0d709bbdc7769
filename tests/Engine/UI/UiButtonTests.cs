namespace Toybox.Engine.Tests;

public sealed class UiButtonTests
{
    readonly ButtonScreen screen = new();

    [Fact]
    public void Only_the_topmost_button_is_clicked()
    {
        var lower = screen.AddButton("Lower", new(0, 0));
        screen.AddButton("Upper", new(50, 0));

        Finger.TapPixel(70, 50);
        Finger.TapPixel(20, 50);
        Assert.Equal(["Upper", "Lower"], screen.clicks);

        screen.clicks.Clear();
        lower.Transform.MoveToFront();
        Finger.TapPixel(70, 50);
        Assert.Equal(["Lower"], screen.clicks);
    }

    [Fact]
    public void Buttons_work_while_time_stands_still()
    {
        screen.AddButton("Button", default);
        Time.Scale = 0;

        Finger.TapPixel(20, 50);

        Assert.Equal(["Button"], screen.clicks);
    }

    [Fact]
    public void Disabled_button_is_not_clicked()
    {
        screen.AddButton("Button", default).IsInteractable = false;

        Finger.TapPixel(20, 50);

        Assert.Empty(screen.clicks);
    }

    [Fact]
    public void Button_is_held_until_the_last_finger_is_lifted()
    {
        var button = screen.AddButton("Button", default);
        Pointers.Press(1, new(30, 50));
        Pointers.Press(2, new(20, 50));
        World.Step();
        Pointers.Release(1);
        World.Simulate(.1f);
        Assert.True(button.IsHeld);

        Pointers.Release(2);
        World.Simulate(.1f);
        Assert.False(button.IsHeld);
    }
}
