namespace Toybox;

/// <summary>Cross-fade between two animator states, from the last pose of the previous state to the animated pose of the next.</summary>
sealed class CrossFade
{
    readonly Pose start = new();
    float elapsed;
    float duration;

    public bool IsActive => elapsed < duration;

    public void Begin(Pose from, float seconds)
    {
        start.CopyFrom(from);
        elapsed = 0;
        duration = seconds;
    }

    public void Advance(float seconds) => elapsed += seconds;

    /// <summary>Blends the start pose of the cross-fade into the current pose. Does nothing after the cross-fade has ended.</summary>
    public void Apply(Pose pose)
    {
        // The new face is shown immediately.
        if (IsActive) pose.BlendBody(start, Blend.SmoothStep(1 - elapsed / duration));
    }
}
