namespace Mobbi;

/// <summary>How fast a hand moves, by where it was a moment ago.</summary>
public struct VelocityTracker(Vector3 position)
{
    /// <summary>Seconds over which it is measured.</summary>
    const float Window = .05f;

    Vector3 lastPosition = position;
    float timer;

    public Vector3 Velocity { get; private set; }

    /// <summary>Call it once a frame.</summary>
    public void Update(Vector3 now)
    {
        timer += Time.Delta;
        if (timer <= Window) return;
        Velocity = (now - lastPosition) / timer;
        lastPosition = now;
        while (timer > Window) timer -= Window;
    }
}
