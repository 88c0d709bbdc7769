namespace Toybox.Engine.Tests;

public sealed class UiScrollViewTests
{
    readonly ScrollScreen screen = new();

    [Fact]
    public void Drag_moves_the_content_and_does_not_click()
    {
        Time.Scale = 0;
        Assert.Equal(1, screen.Scroll.ScrollFraction.Y);

        screen.PressAndMove(fromY: 50, toY: 110, frames: 6);
        World.Simulate(1);
        Assert.True(screen.Scroll.IsDragged);
        Assert.InRange(screen.Scroll.Content!.AnchoredPosition.Y, 49, 61);

        Pointers.Release(ScrollScreen.FirstFinger);
        World.Simulate(1);
        Assert.Equal(0, screen.Clicks);
        Assert.Equal(["begin", "end"], screen.Scroll.events);
        Assert.InRange(screen.Scroll.ScrollFraction.Y, .85f, .95f);
    }

    [Fact]
    public void Button_in_the_content_can_be_clicked()
    {
        Pointers.Press(ScrollScreen.FirstFinger, new(200, 50));
        World.Step();
        Pointers.Release(ScrollScreen.FirstFinger);
        World.Step();

        Assert.Equal(1, screen.Clicks);
    }

    [Fact]
    public void Position_can_be_set_and_every_movement_is_reported()
    {
        var positions = new List<float>();
        screen.Scroll.Scrolled += position => positions.Add(MathF.Round(position.Y, 2));
        World.Step();

        screen.Scroll.ScrollFraction = new(0, .25f);
        Assert.Equal(450, screen.Scroll.Content!.AnchoredPosition.Y, .01f);

        World.Simulate(.1f);

        screen.Scroll.ScrollMode = UiScrollMode.Unrestricted;
        screen.Scroll.ScrollFraction = new(0, -.5f);
        World.Simulate(.1f);
        Assert.Equal([1, .25f, -.5f], positions);
    }
}
