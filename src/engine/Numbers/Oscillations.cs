namespace Toybox;

/// <summary>Movements about a place of rest, as shares of their full strength.</summary>
static class Oscillations
{
    /// <summary>A blow: out at once, then to and fro ever weaker, at last at rest.</summary>
    /// <param name="vibrato">Swings a second; the way out and the last way back are one together.</param>
    /// <param name="elasticity">How far it swings to the other side: 0 not at all, 1 as far.</param>
    public static Func<float, float> Punch(float seconds, int vibrato, float elasticity)
    {
        int swings = Math.Max((int)(vibrato * seconds) - 1, 1);
        return share =>
        {
            if (share is <= 0 or >= 1) return 0;
            // The first swing has full strength.
            float strength = MathF.Min((1 - share) / (1 - .5f / swings), 1), way = MathF.Sin(share * swings * MathF.PI);
            return way * strength * (way < 0 ? elasticity : 1);
        };
    }

    /// <summary>Trembles: each axis goes to and fro by chance.</summary>
    /// <param name="vibrato">Jolts a second.</param>
    /// <param name="randomness">Degrees, up to 180: how far each jolt may stray from going straight back.</param>
    public static Func<float, Vector3> Shake(float seconds, int vibrato, float randomness, bool fades)
    {
        var jolts = new Vector3[Math.Max((int)(vibrato * seconds), 2) + 1];
        var way = new Vector3(Chance.Between(0, 2) * 180);
        for (int i = 1; i < jolts.Length - 1; i++)
        {
            way += new Vector3(180) + randomness * new Vector3(Chance.Between(-1, 1f), Chance.Between(-1, 1f), Chance.Between(-1, 1f));
            jolts[i] = new(Angle.Direction(way.X).X, Angle.Direction(way.Y).X, Angle.Direction(way.Z).X);
            if (fades) jolts[i] *= 1 - (i - 1f) / (jolts.Length - 2);
        }
        return share =>
        {
            if (share is <= 0 or >= 1) return Vector3.Zero;
            float at = share * (jolts.Length - 1);
            int last = (int)at;
            return Vector3.Lerp(jolts[last], jolts[last + 1], Ease.InOutSine.At(at - last));
        };
    }
}
