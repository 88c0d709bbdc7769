namespace Toybox;

/// <summary>Simulated finger that touches the screen of a <see cref="PlaySession"/> until <see cref="Lift"/> is called.</summary>
public sealed class TestFinger
{
    readonly PlaySession play;

    internal TestFinger(PlaySession play, Vector2 position)
    {
        this.play = play;
        while (FindPointer() is not null) PointerId++;
        Pointers.Press(PointerId, position);
        play.Wait(Time.FrameSeconds);
    }

    /// <summary>Pointer ID of the finger, for sending further input to <see cref="Pointers"/> directly.</summary>
    public int PointerId { get; }

    /// <summary>Screen position of the finger, in pixels.</summary>
    public Vector2 Position => FindPointer()?.Position ?? throw new PlayException($"Finger {PointerId} is not down any more.");

    /// <summary>Moves the finger to the object with the given name.</summary>
    public TestFinger MoveTo(string name, float seconds = PlaySession.DragSeconds) => MoveTo(NamedObjects.GetScreenPosition(name), seconds);

    /// <summary>Moves the finger to where a world position appears on the screen.</summary>
    public TestFinger MoveTo(Vector3 position, float seconds = PlaySession.DragSeconds) => MoveTo(PlaySession.ToPixel(position), seconds);

    /// <summary>Moves the finger to a screen position, in pixels.</summary>
    public TestFinger MoveTo(Vector2 position, float seconds = PlaySession.DragSeconds)
    {
        var start = Position;
        int frames = Math.Max((int)MathF.Round(seconds / Time.FrameSeconds), 1);
        for (int i = 1; i <= frames; i++)
        {
            Pointers.Move(PointerId, Vector2.Lerp(start, position, i / (float)frames));
            play.Wait(Time.FrameSeconds);
        }
        return this;
    }

    /// <summary>Holds the finger still for the given time.</summary>
    public TestFinger Wait(float seconds)
    {
        play.Wait(seconds);
        return this;
    }

    /// <summary>Holds the finger still until a condition is met.</summary>
    /// <param name="timeout">Timeout in seconds. When it expires, a <see cref="PlayException"/> is thrown.</param>
    public TestFinger WaitUntil(Func<bool> condition, float timeout = PlaySession.DefaultTimeout)
    {
        play.WaitUntil(condition, timeout);
        return this;
    }

    public PlaySession Lift()
    {
        Pointers.Release(PointerId);
        return play.Wait(Time.FrameSeconds);
    }

    PointerEvent? FindPointer() => Pointers.Fingers.FirstOrDefault(pointer => pointer.Id == PointerId);
}
