namespace Toybox;

/// <summary>
/// Simulated finger of a <see cref="TouchFuzzer"/>. Each touch presses, moves along a curve, and is released or cancelled.
/// </summary>
sealed class FuzzFinger(int id)
{
    const float JitterPixels = 3;

    /// <summary>Path and timing of a simulated touch. All durations are in frames.</summary>
    /// <param name="Curve">Offset from the straight line halfway along the path, which makes it an arc.</param>
    /// <param name="FramesBefore">Duration between the press and the movement.</param>
    /// <param name="FramesAfter">Duration between the movement and the release.</param>
    /// <param name="EndsWithCancel">Whether the touch is cancelled instead of released.</param>
    public readonly record struct Gesture(Vector2 From, Vector2 To, Vector2 Curve = default, int FramesBefore = 0, int FramesMoving = 0,
        int FramesAfter = 0, bool EndsWithCancel = false)
    {
        public int ReleaseFrame => FramesBefore + FramesMoving + FramesAfter;

        /// <summary>Returns the finger's position in a frame of the touch, or null if the finger has not moved yet.</summary>
        /// <param name="frame">Number of frames since the press.</param>
        public Vector2? GetPosition(int frame)
        {
            if (frame < FramesBefore || FramesMoving == 0) return null;
            float progress = Math.Clamp((frame - FramesBefore) / (float)FramesMoving, 0, 1);
            return Vector2.Lerp(From, To, progress) + Curve * MathF.Sin(progress * MathF.PI);
        }
    }

    Gesture gesture;
    int frame;

    public int Id => id;

    public bool IsDown { get; private set; }

    /// <summary>Number of frames until the next touch may begin.</summary>
    public int FramesToNextTouch { get; set; }

    /// <summary>Object that the finger is dragging, or null.</summary>
    public SceneObject? HeldObject => PressedPointers.Find(id) is { IsDragging: true } pointer ? pointer.Dragged : null;

    public void StartGesture(Gesture newGesture)
    {
        gesture = newGesture;
        frame = 0;
        IsDown = true;
        Pointers.Press(id, gesture.From);
    }

    /// <summary>Advances the touch by one frame: moves the finger and, at the end, lifts it.</summary>
    public void Advance(Random random)
    {
        frame++;
        if (gesture.GetPosition(frame) is { } position) Pointers.Move(id, position + JitterPixels * random.NextOffset());
        if (frame < gesture.ReleaseFrame) return;
        IsDown = false;
        if (gesture.EndsWithCancel) Pointers.Cancel(id);
        else Pointers.Release(id);
    }

    /// <summary>Marks the finger as lifted. Called after the app has cancelled all touches.</summary>
    public void Reset() => IsDown = false;
}
