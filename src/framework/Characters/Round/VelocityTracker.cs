namespace Mobbi;

/// <summary>Measures the velocity of a moving position, in units per second.</summary>
public struct VelocityTracker(Vector3 position)
{
    /// <summary>Time over which the velocity of the moving position is measured, in seconds.</summary>
    const float Window = .05f;

    Vector3 lastPosition = position;
    float timer;

    public Vector3 Velocity { get; private set; }

    /// <summary>Updates the velocity with the current position. Must be called once per frame.</summary>
    public void Update(Vector3 position)
    {
        timer += Time.Delta;
        if (timer <= Window) return;
        Velocity = (position - lastPosition) / timer;
        lastPosition = position;
        while (timer > Window) timer -= Window;
    }
}
