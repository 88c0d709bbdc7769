namespace Toybox.Engine.Tests;

public sealed class TwoFingerScrollTests
{
    const int FirstFinger = ScrollScreen.FirstFinger;
    const int SecondFinger = 2;

    // The first pixels of each finger's movement only start the drag, and do not scroll.
    const float DragThreshold = 10;
    const float InitialDrag = 60;

    readonly ScrollScreen screen = new();
    readonly Dictionary<int, Vector2> positions = new() { [FirstFinger] = new(200, 50), [SecondFinger] = new(100, 50) };

    /// <summary>Drags the content with the first finger, and then adds the second finger.</summary>
    public TwoFingerScrollTests()
    {
        Pointers.Press(FirstFinger, positions[FirstFinger]);
        World.Step();
        Move(InitialDrag, FirstFinger);
        Pointers.Press(SecondFinger, positions[SecondFinger]);
    }

    float ContentY => screen.Scroll.Content!.AnchoredPosition.Y;

    [Fact]
    public void Finger_that_moves_controls_the_scroll_view()
    {
        float initialY = ContentY;
        Assert.Equal(InitialDrag - DragThreshold, initialY, 1f);

        Move(30, SecondFinger);
        Assert.Equal(initialY + 30 - DragThreshold, ContentY, 1f);

        Move(60, FirstFinger);
        Assert.Equal(initialY + 30 - DragThreshold + 60, ContentY, 1f);
    }

    [Fact]
    public void Remaining_finger_continues_the_drag()
    {
        Move(30, SecondFinger);
        Move(60, FirstFinger);
        float previousY = ContentY;

        Pointers.Release(SecondFinger);
        Move(30, FirstFinger);

        Assert.Equal(previousY + 30, ContentY, 1f);
    }

    [Fact]
    public void Fingers_that_move_together_scroll_as_fast_as_one_finger()
    {
        Move(90, FirstFinger);
        Move(DragThreshold, SecondFinger);
        float previousY = ContentY;

        Move(-60, FirstFinger, SecondFinger);

        Assert.Equal(previousY - 60, ContentY, 1f);
    }

    [Fact]
    public void Drag_ends_when_both_fingers_are_lifted()
    {
        Move(30, SecondFinger);
        Pointers.Release(SecondFinger);
        World.Step();
        Assert.True(screen.Scroll.IsDragged);

        Pointers.Release(FirstFinger);
        World.Step();
        Assert.False(screen.Scroll.IsDragged);
    }

    [Fact]
    public void Finger_can_be_lifted_and_pressed_again_during_the_drag()
    {
        Move(30, SecondFinger);
        Pointers.Release(SecondFinger);
        Move(30, FirstFinger);
        float previousY = ContentY;

        positions[SecondFinger] = new(100, 50);
        Pointers.Press(SecondFinger, positions[SecondFinger]);
        Move(DragThreshold, SecondFinger);
        Move(-60, FirstFinger, SecondFinger);

        Assert.Equal(previousY - 60, ContentY, 1f);
    }

    [Fact]
    public void Drag_ends_when_both_fingers_are_lifted_at_once()
    {
        Move(30, SecondFinger);

        Pointers.Release(SecondFinger);
        Pointers.Release(FirstFinger);
        World.Step();

        Assert.False(screen.Scroll.IsDragged);
    }

    /// <summary>Moves fingers upward in sync, at constant speed.</summary>
    void Move(float distance, params ReadOnlySpan<int> fingers)
    {
        const int Frames = 6;
        for (int i = 0; i < Frames; i++)
        {
            foreach (int finger in fingers)
            {
                positions[finger] += new Vector2(0, distance / Frames);
                Pointers.Move(finger, positions[finger]);
            }
            World.Step();
        }
    }
}
