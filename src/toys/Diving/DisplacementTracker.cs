namespace Toybox.Toys.Diving;

/// <summary>
/// Measures the displacement of an object in x and y since the last sample. The result is a distance per sample, not a velocity.
/// </summary>
public struct DisplacementTracker(Vector3 start)
{
    const float SampleSeconds = .025f;

    Vector3 lastSample = start;
    float time;

    public Vector3 Displacement { get; private set; }

    /// <summary>Records the current position of the object. Call this method in each frame.</summary>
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
