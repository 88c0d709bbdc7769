namespace Toybox;

/// <summary>Generates random gestures for a <see cref="TouchFuzzer"/>, such as taps, drags and swipes.</summary>
/// <param name="chooser">Chooses where drags end.</param>
sealed class FuzzGestures(Random random, FuzzTargetChooser chooser)
{
    enum Kind { Tap, LongPress, Drag, Fling, Swipe, Scribble }

    // Probability of each gesture, in percent.
    static readonly (Kind Kind, int Percent)[] probabilities =
    [
        (Kind.Tap, 45), (Kind.LongPress, 8), (Kind.Drag, 25), (Kind.Fling, 10), (Kind.Swipe, 6), (Kind.Scribble, 6),
    ];

    /// <summary>Creates a random gesture that starts at a screen position.</summary>
    /// <param name="offset">Random offset in pixels, which determines the size and direction of the gesture.</param>
    public FuzzFinger.Gesture Create(Vector2 position, Vector2 offset) => ChooseKind() switch
    {
        Kind.Tap => Tap(position, maxFrames: 12),
        Kind.LongPress => LongPress(position, offset),
        Kind.Drag => DragToTarget(position, offset),
        Kind.Fling => Fling(position, offset),
        Kind.Swipe => SwipeAcross(position, offset),
        _ => Scribble(position, offset),
    };

    /// <summary>
    /// Creates a random gesture for a tempting object, such as a moving one: a tap, a drag, or a drag that is released at once.
    /// </summary>
    public FuzzFinger.Gesture CreateForTemptingTarget(Vector2 position)
    {
        var destination = position + random.NextOffset() * Screen.Height;
        return random.Next(3) switch
        {
            0 => Tap(position, maxFrames: 6),
            1 => new(position, destination, FramesMoving: random.Next(5, 40), FramesAfter: random.Next(10)),
            _ => ShortDrag(position, destination),
        };
    }

    Kind ChooseKind()
    {
        int limit = 0;
        int percent = random.Next(100);
        foreach (var probability in probabilities)
        {
            limit += probability.Percent;
            if (percent < limit) return probability.Kind;
        }
        throw new InvalidOperationException("The probabilities do not add up to 100 percent.");
    }

    FuzzFinger.Gesture Tap(Vector2 position, int maxFrames) => new(position, position, FramesAfter: random.Next(1, maxFrames));

    // The finger does not stay quite still.
    FuzzFinger.Gesture LongPress(Vector2 position, Vector2 offset) =>
        new(position, position + offset * .01f, FramesMoving: random.Next(20, 150));

    FuzzFinger.Gesture DragToTarget(Vector2 position, Vector2 offset) => new(position, chooser.ChoosePosition(), Curve: offset * .3f,
        FramesBefore: random.Next(10), FramesMoving: random.Next(8, 90), FramesAfter: random.Next(60));

    FuzzFinger.Gesture Fling(Vector2 position, Vector2 offset) => new(position, position + offset, FramesMoving: random.Next(2, 8));

    FuzzFinger.Gesture SwipeAcross(Vector2 position, Vector2 offset) =>
        new(position, position with { X = random.NextSingle() * Screen.Width }, Curve: offset * .1f, FramesMoving: random.Next(5, 20));

    FuzzFinger.Gesture Scribble(Vector2 position, Vector2 offset) =>
        new(position, position + offset * .2f, Curve: offset, FramesMoving: random.Next(30, 240), FramesAfter: random.Next(30));

    // Releases the object as soon as the drag has begun.
    static FuzzFinger.Gesture ShortDrag(Vector2 position, Vector2 destination)
    {
        var offset = Vector2.Normalize(destination - position) * 2 * Pointers.DragThreshold;
        return new(position, position + offset, FramesMoving: 1);
    }
}
