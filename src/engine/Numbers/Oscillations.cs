namespace Toybox;

/// <summary>Oscillation functions for punch and shake animations, which return displacements as fractions of the maximum.</summary>
static class Oscillations
{
    /// <summary>Returns a damped oscillation over normalised time (0 to 1), for an object that is pushed and swings back.</summary>
    /// <param name="vibrato">Approximate number of swings per second.</param>
    /// <param name="elasticity">Amplitude on the opposite side, from 0 (none) to 1 (as large as on the first side).</param>
    public static Func<float, float> Punch(float seconds, int vibrato, float elasticity)
    {
        int swings = Math.Max((int)(vibrato * seconds) - 1, 1);
        return progress =>
        {
            if (progress is <= 0 or >= 1) return 0;
            // The amplitude is constant up to the first peak.
            float strength = MathF.Min((1 - progress) / (1 - .5f / swings), 1);
            float swing = MathF.Sin(progress * swings * MathF.PI);
            return swing * strength * (swing < 0 ? elasticity : 1);
        };
    }

    /// <summary>Returns a random shake along each axis over normalised time (0 to 1).</summary>
    /// <param name="vibrato">Number of changes of direction per second.</param>
    /// <param name="randomness">Maximum deviation of each movement from a straight reversal of the previous one, in degrees up to
    /// 180.</param>
    /// <param name="fades">Whether the shake fades out.</param>
    public static Func<float, Vector3> Shake(float seconds, int vibrato, float randomness, bool fades)
    {
        int swings = Math.Max((int)(vibrato * seconds), 2);
        var peaks = CreatePeaks(swings + 1, randomness, fades);
        return progress =>
        {
            if (progress is <= 0 or >= 1) return Vector3.Zero;
            float position = progress * (peaks.Length - 1);
            int index = (int)position;
            return Vector3.Lerp(peaks[index], peaks[index + 1], Ease.InOutSine.Evaluate(position - index));
        };
    }

    // Returns the positions between which an object is shaken. The first and the last one are at the centre.
    static Vector3[] CreatePeaks(int count, float randomness, bool fades)
    {
        var peaks = new Vector3[count];
        // Phase along each axis, in degrees.
        var angles = new Vector3(GameRandom.Range(0, 2) * 180);
        for (int i = 1; i < count - 1; i++)
        {
            var deviation = new Vector3(GameRandom.Range(-1, 1f), GameRandom.Range(-1, 1f), GameRandom.Range(-1, 1f));
            angles += new Vector3(180) + randomness * deviation;
            peaks[i] = new(Angle.Direction(angles.X).X, Angle.Direction(angles.Y).X, Angle.Direction(angles.Z).X);
            if (fades) peaks[i] *= 1 - (i - 1f) / (count - 2);
        }
        return peaks;
    }
}
