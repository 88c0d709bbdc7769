namespace Toybox.Engine.Tests;

public sealed class TwoFingerScrollTests
{
    const int FirstFinger = ScrollScreen.FirstFinger;
    const int SecondFinger = 2;

    readonly ScrollScreen screen = new();

    [Fact]
    public void Finger_that_moves_controls_the_scroll_view()
    {
        screen.PressAndMove(fromY: 50, toY: 110, frames: 6);
        Pointers.Press(SecondFinger, new(100, 50));
        Move(SecondFinger, fromY: 50, toY: 80);
        Move(FirstFinger, fromY: 110, toY: 170);
        // The first ten pixels of each movement only start the drag, and do not scroll.
        Assert.Equal(130, screen.Scroll.Content!.AnchoredPosition.Y, 1f);

        Pointers.Release(SecondFinger);
        Move(FirstFinger, fromY: 170, toY: 200);
        Assert.Equal(160, screen.Scroll.Content.AnchoredPosition.Y, 1f);

        // Two fingers that move together scroll as fast as one finger.
        Pointers.Press(SecondFinger, new(100, 50));
        Move(SecondFinger, fromY: 50, toY: 60);
        for (int i = 1; i <= 6; i++)
        {
            Pointers.Move(FirstFinger, new(200, 200 - i * 10));
            Pointers.Move(SecondFinger, new(100, 60 - i * 10));
            World.Step();
        }
        Assert.Equal(100, screen.Scroll.Content.AnchoredPosition.Y, 1f);

        Pointers.Release(SecondFinger);
        Pointers.Release(FirstFinger);
        World.Step();
        Assert.False(screen.Scroll.IsDragged);

        static void Move(int pointerId, float fromY, float toY)
        {
            for (int i = 1; i <= 6; i++)
            {
                Pointers.Move(pointerId, new(pointerId == FirstFinger ? 200 : 100, fromY + (toY - fromY) * i / 6));
                World.Step();
            }
        }
    }
}
