namespace Mobbi;

/// <summary>Measures the velocity of a moving object from its positions, in units per second.</summary>
public struct VelocityTracker(Vector3 position)
{
    /// <summary>Time between two velocity samples, in seconds.</summary>
    const float SampleInterval = .05f;

    Vector3 lastPosition = position;
    float elapsed;

    public Vector3 Velocity { get; private set; }

    /// <summary>Updates the velocity from the object's current position. Must be called once per frame.</summary>
    public void Update(Vector3 position)
    {
        // In the frame in which a drag begins, the object jumps to the pointer. A resting finger would otherwise throw it.
        if (elapsed == 0) lastPosition = position;
        elapsed += Time.Delta;
        if (elapsed <= SampleInterval) return;
        Velocity = (position - lastPosition) / elapsed;
        lastPosition = position;
        while (elapsed > SampleInterval) elapsed -= SampleInterval;
    }
}
