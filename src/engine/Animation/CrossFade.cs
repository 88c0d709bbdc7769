namespace Toybox;

/// <summary>Blends from the last pose of one animator state to the poses of the next one.</summary>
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

    /// <summary>Blends the start pose into the current one.</summary>
    public void Apply(Pose pose)
    {
        if (!IsActive) return;
        // Faces cannot be blended, so the new face is shown immediately.
        int? faceIndex = pose.FaceIndex;
        bool areEyesShut = pose.AreEyesShut;
        pose.Blend(start, Blend.SmoothStep(1 - elapsed / duration));
        pose.FaceIndex = faceIndex;
        pose.AreEyesShut = areEyesShut;
    }
}
