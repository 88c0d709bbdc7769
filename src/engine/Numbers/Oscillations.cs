namespace Toybox;

/// <summary>Calculates movements around a rest position, as factors of their full strength.</summary>
static class Oscillations
{
    /// <summary>Returns a function for a sudden push that swings back and forth, gets weaker and ends at rest.</summary>
    /// <param name="vibrato">Movements per second: the way out, each swing across, and the way back.</param>
    /// <param name="elasticity">How far it swings to the opposite side, from 0 (not at all) to 1 (as far).</param>
    public static Func<float, float> Punch(float seconds, int vibrato, float elasticity)
    {
        int swings = Math.Max((int)(vibrato * seconds) - 1, 1);
        return progress =>
        {
            if (progress is <= 0 or >= 1) return 0;
            // Full strength up to the first peak.
            float strength = MathF.Min((1 - progress) / (1 - .5f / swings), 1);
            float swing = MathF.Sin(progress * swings * MathF.PI);
            return swing * strength * (swing < 0 ? elasticity : 1);
        };
    }

    /// <summary>Returns a function for random shaking along each axis.</summary>
    /// <param name="vibrato">Changes of direction per second.</param>
    /// <param name="randomness">How far each movement can deviate from the opposite direction of the last one, in degrees up to
    /// 180.</param>
    public static Func<float, Vector3> Shake(float seconds, int vibrato, float randomness, bool fades)
    {
        var peaks = new Vector3[Math.Max((int)(vibrato * seconds), 2) + 1];
        var angles = new Vector3(Chance.Range(0, 2) * 180);
        for (int i = 1; i < peaks.Length - 1; i++)
        {
            angles += new Vector3(180) + randomness * new Vector3(Chance.Range(-1, 1f), Chance.Range(-1, 1f), Chance.Range(-1, 1f));
            peaks[i] = new(Angle.Direction(angles.X).X, Angle.Direction(angles.Y).X, Angle.Direction(angles.Z).X);
            if (fades) peaks[i] *= 1 - (i - 1f) / (peaks.Length - 2);
        }
        return progress =>
        {
            if (progress is <= 0 or >= 1) return Vector3.Zero;
            float position = progress * (peaks.Length - 1);
            int index = (int)position;
            return Vector3.Lerp(peaks[index], peaks[index + 1], Ease.InOutSine.Evaluate(position - index));
        };
    }
}
