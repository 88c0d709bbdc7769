namespace Toybox.Toys.Diving;

/// <summary>
/// Measures how far an object moves in x and y between samples, which are at least 25 milliseconds apart. The result is a distance, not a
/// velocity.
/// </summary>
public struct DisplacementTracker(Vector3 start)
{
    const float SampleSeconds = .025f;

    Vector3 lastSample = start;
    float time;

    public Vector3 Displacement { get; private set; }

    /// <summary>Updates the tracker with the object's current position. Call this every frame.</summary>
    public void AddSample(Vector3 position)
    {
        if (time >= SampleSeconds)
        {
            Displacement = (position - lastSample) with { Z = 0 };
            lastSample = position;
            time = 0;
        }
        time += Time.Delta;
    }
}
