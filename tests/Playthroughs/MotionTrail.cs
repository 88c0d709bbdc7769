namespace Toybox.Playthroughs;

/// <summary>Records the screen positions of one renderer or UI graphic over the last second.</summary>
/// <param name="objectName">Name of the touchable object to which the part belongs.</param>
sealed class MotionTrail(Component part, string objectName)
{
    public const int SamplesPerSecond = 20;

    // Minimum number of samples within the last second in which a part must have moved. Fewer samples count as a jolt, not as an animation.
    const int MinMovingSamples = 6;

    // Minimum distance between two samples that counts as a movement, as a fraction of the screen height.
    const float MinStep = .001f;

    // The left, lower, right and upper edge of the part in each sample, as fractions of the screen height.
    readonly List<Vector4> samples = [];

    public string ObjectName => objectName;

    /// <summary>Baseline motion of the part, measured while nothing prompts the player. Null until it has been measured.</summary>
    public float? UsualMotion { get; set; }

    /// <summary>Adds the current position as a sample. Clears all samples if the part is not visible.</summary>
    public void AddSample()
    {
        if (!part.IsAlive || !part.IsActiveAndEnabled || ScreenAreas.GetArea(part) is not { } area)
        {
            samples.Clear();
            return;
        }
        samples.Add(new Vector4(area.Min, area.Max.X, area.Max.Y) / Screen.Height);
        if (samples.Count > SamplesPerSecond + 1) samples.RemoveAt(0);
    }

    /// <summary>
    /// Returns how much the part moved back and forth within the last second: the path length of its edge minus the net displacement, as a
    /// fraction of the screen height. Null if the part was not continuously visible.
    /// </summary>
    public float? GetMotion()
    {
        if (samples.Count <= SamplesPerSecond) return null;
        // The oldest sample does not count, because a part that has just appeared may have jumped from there.
        const int First = 1;
        var motion = -Vector4.Abs(samples[^1] - samples[First]);
        int movingSamples = 0;
        for (int i = First + 1; i < samples.Count; i++)
        {
            var step = Vector4.Abs(samples[i] - samples[i - 1]);
            motion += step;
            if (step.Length() > MinStep) movingSamples++;
        }
        if (movingSamples < MinMovingSamples) return 0;
        return MathF.Max(MathF.Max(motion.X, motion.Y), MathF.Max(motion.Z, motion.W));
    }
}
