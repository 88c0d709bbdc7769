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
        Move((SecondFinger, 50, 80));
        Move((FirstFinger, 110, 170));
        // The first ten pixels of each movement only start the drag, and do not scroll.
        Assert.Equal(130, screen.Scroll.Content!.AnchoredPosition.Y, 1f);

        Pointers.Release(SecondFinger);
        Move((FirstFinger, 170, 200));
        Assert.Equal(160, screen.Scroll.Content.AnchoredPosition.Y, 1f);

        // Two fingers that move together scroll as fast as one finger.
        Pointers.Press(SecondFinger, new(100, 50));
        Move((SecondFinger, 50, 60));
        Move((FirstFinger, 200, 140), (SecondFinger, 60, 0));
        Assert.Equal(100, screen.Scroll.Content.AnchoredPosition.Y, 1f);

        Pointers.Release(SecondFinger);
        Pointers.Release(FirstFinger);
        World.Step();
        Assert.False(screen.Scroll.IsDragged);
    }

    // Moves fingers vertically at the same time.
    static void Move(params ReadOnlySpan<(int Finger, float FromY, float ToY)> movements)
    {
        const int Frames = 6;
        for (int i = 1; i <= Frames; i++)
        {
            foreach (var (finger, fromY, toY) in movements)
            {
                float x = finger == FirstFinger ? 200 : 100;
                Pointers.Move(finger, new(x, fromY + (toY - fromY) * i / Frames));
            }
            World.Step();
        }
    }
}
