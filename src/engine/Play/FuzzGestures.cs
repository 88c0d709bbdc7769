namespace Toybox;

/// <summary>Creates the random gestures of a <see cref="TouchFuzzer"/>: taps, long presses, drags, flings, swipes and scribbles.</summary>
static class FuzzGestures
{
    // Upper limits of a random number from 0 to 99 for each gesture. The rest are scribbles.
    const int TapLimit = 45;
    const int LongPressLimit = 53;
    const int DragLimit = 78;
    const int FlingLimit = 88;
    const int SwipeLimit = 94;

    /// <summary>Creates a gesture that begins at a screen position.</summary>
    /// <param name="offset">Random offset in pixels, which determines the size and direction of the gesture.</param>
    /// <param name="targets">Chooses the destination of a drag.</param>
    public static FuzzFinger.Gesture Create(Random random, Vector2 position, Vector2 offset, FuzzTargetChooser targets) =>
        random.Next(100) switch
        {
            < TapLimit => new(position, position, FramesAfter: random.Next(1, 12)),
            < LongPressLimit => new(position, position + offset * .01f, FramesMoving: random.Next(20, 150)),
            < DragLimit => new(position, targets.ChoosePosition(), Curve: offset * .3f, FramesBefore: random.Next(10),
                FramesMoving: random.Next(8, 90), FramesAfter: random.Next(60)),
            < FlingLimit => new(position, position + offset, FramesMoving: random.Next(2, 8)),
            < SwipeLimit => new(position, position with { X = random.NextSingle() * Screen.Width }, Curve: offset * .1f,
                FramesMoving: random.Next(5, 20)),
            _ => new(position, position + offset * .2f, Curve: offset, FramesMoving: random.Next(30, 240), FramesAfter: random.Next(30)),
        };

    /// <summary>Creates a gesture for a tempting object: taps it, drags it away, or releases it as soon as the drag has begun.</summary>
    public static FuzzFinger.Gesture CreateForTemptingTarget(Random random, Vector2 position)
    {
        var destination = position + random.NextOffset() * Screen.Height;
        switch (random.Next(3))
        {
            case 0: return new(position, position, FramesAfter: random.Next(1, 6));
            case 1: return new(position, destination, FramesMoving: random.Next(5, 40), FramesAfter: random.Next(10));
            default:
                var shortDrag = Vector2.Normalize(destination - position) * 2 * Pointers.DragThreshold;
                return new(position, position + shortDrag, FramesMoving: 1);
        }
    }
}
