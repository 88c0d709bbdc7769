namespace Toybox;

/// <summary>
/// Simulated finger of a <see cref="TouchFuzzer"/>. Each touch presses, moves along a curve, and is released or cancelled.
/// </summary>
sealed class FuzzFinger(int id)
{
    const float JitterPixels = 3;

    Vector2 startPosition;
    Vector2 endPosition;
    Vector2 curveOffset;
    int frame;
    int moveStartFrame;
    int moveEndFrame;
    int releaseFrame;
    bool isCancelled;

    public int Id => id;

    public bool IsDown { get; private set; }

    /// <summary>Number of frames until the next touch may begin.</summary>
    public int FramesToNextTouch { get; set; }

    /// <summary>Begins a touch. All durations are in frames.</summary>
    /// <param name="curve">Offset from the straight line at the middle of the movement.</param>
    /// <param name="framesBefore">Duration between the press and the movement.</param>
    /// <param name="framesAfter">Duration between the movement and the release.</param>
    public void StartGesture(Vector2 from, Vector2 to, Vector2 curve, int framesBefore, int framesMoving, int framesAfter, bool isCancelled)
    {
        startPosition = from;
        endPosition = to;
        curveOffset = curve;
        this.isCancelled = isCancelled;
        frame = 0;
        moveStartFrame = framesBefore;
        moveEndFrame = framesBefore + framesMoving;
        releaseFrame = framesBefore + framesMoving + framesAfter;
        IsDown = true;
        Pointers.Press(id, from);
    }

    /// <summary>Continues the touch by one frame: moves the finger and, at the end, lifts it.</summary>
    public void Advance(Random random)
    {
        frame++;
        if (frame >= moveStartFrame && moveEndFrame > moveStartFrame)
        {
            float progress = Math.Clamp((frame - moveStartFrame) / (float)(moveEndFrame - moveStartFrame), 0, 1);
            var position = Vector2.Lerp(startPosition, endPosition, progress) + curveOffset * MathF.Sin(progress * MathF.PI);
            Pointers.Move(id, position + JitterPixels * new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f));
        }
        if (frame < releaseFrame) return;
        IsDown = false;
        if (isCancelled) Pointers.Cancel(id);
        else Pointers.Release(id);
    }

    /// <summary>Marks the finger as lifted. Called after the app has cancelled all touches.</summary>
    public void Reset() => IsDown = false;
}
