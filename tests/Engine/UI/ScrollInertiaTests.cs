namespace Toybox.Engine.Tests;

public sealed class ScrollInertiaTests
{
    readonly ScrollScreen screen = new();

    [Fact]
    public void Flick_continues_and_slows_down()
    {
        screen.PressAndMove(fromY: 50, toY: 150, frames: 5);
        Pointers.Release(ScrollScreen.FirstFinger);
        World.Step();
        float speed = screen.Scroll.Velocity.Y;
        float position = screen.Scroll.ScrollFraction.Y;
        Assert.True(speed > 200, $"{speed}");

        World.Simulate(.3f);
        Assert.InRange(screen.Scroll.Velocity.Y, 1, speed * .7f);
        Assert.True(screen.Scroll.ScrollFraction.Y < position);

        World.Simulate(6);
        Assert.Equal(Vector2.Zero, screen.Scroll.Velocity);
    }

    [Fact]
    public void Touch_stops_the_movement_even_on_a_button()
    {
        screen.Scroll.ScrollFraction = new(0, .83f);
        screen.Scroll.Velocity = new(0, -100);
        World.Simulate(.2f);
        Assert.NotEqual(0, screen.Scroll.Velocity.Y);

        Pointers.Press(ScrollScreen.FirstFinger, new(200, 150));
        World.Simulate(.1f);
        Assert.Equal(Vector2.Zero, screen.Scroll.Velocity);
    }
}
