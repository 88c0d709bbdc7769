namespace Toybox.Engine.Tests;

public sealed class ScrollLimitTests
{
    readonly ScrollScreen screen = new();

    [Fact]
    public void Content_resists_beyond_its_edge_and_springs_back()
    {
        screen.PressAndMove(fromY: 280, toY: 20, frames: 10);
        Assert.InRange(screen.Scroll.ScrollFraction.Y, 1.05f, 1 + 250 / 600f);

        Pointers.Release(ScrollScreen.FirstFinger);
        World.Simulate(1.5f);
        Assert.Equal(1, screen.Scroll.ScrollFraction.Y, .001f);

        screen.Scroll.ScrollMode = UiScrollMode.Clamped;
        screen.PressAndMove(fromY: 280, toY: 20, frames: 10);
        Assert.Equal(1, screen.Scroll.ScrollFraction.Y, .001f);
    }

    [Fact]
    public void Content_that_is_smaller_than_the_view_stays_at_the_top()
    {
        screen.Scroll.ScrollMode = UiScrollMode.Unrestricted;
        screen.Scroll.ScrollFraction = new(0, -.5f);
        World.Simulate(.1f);

        screen.Scroll.ScrollMode = UiScrollMode.Elastic;
        screen.Scroll.Content!.Height = 100;
        World.Simulate(2);

        Assert.Equal(0, screen.Scroll.Content.AnchoredPosition.Y, .1f);
    }
}
