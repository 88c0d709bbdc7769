namespace Toybox.Toys.Diving;

/// <summary>How far something has come lately, in x and y: a way for each sample, not a speed.</summary>
public struct DisplacementTracker(Vector3 start)
{
    const float Window = .025f;

    Vector3 sample = start;
    float time;

    public Vector3 Displacement { get; private set; }

    /// <summary>Once a frame.</summary>
    public void Follow(Vector3 position)
    {
        if (time >= Window)
        {
            Displacement = (position - sample) with { Z = 0 };
            sample = position;
            time = 0;
        }
        time += Time.Delta;
    }
}
