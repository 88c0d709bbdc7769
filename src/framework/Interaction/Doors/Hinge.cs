namespace Mobbi;

/// <summary>Swings doors, lids and shutters.</summary>
public static class Hinge
{
    const float SecondsADegree = .01f, Quickest = .35f, Slowest = 5;

    /// <summary>How long windows take from one rotation to another.</summary>
    public static float SecondsBetween(Quaternion from, Quaternion to) =>
        Math.Clamp(Angle.Between(from, to) * SecondsADegree, Quickest, Slowest);

    /// <summary>Turns a leaf until it is there, or until a newer run has it. An ease may take it beyond its end for a while.</summary>
    /// <param name="time">Seconds that count as passed already.</param>
    public static IEnumerator<Wait> Swing(Transform leaf, Quaternion to, float seconds, Func<float, float> ease, RunToken.RunOf run,
        float time = 0)
    {
        var from = leaf.LocalRotation;
        for (; time < seconds && run.IsNewest; time += Time.Delta)
        {
            leaf.LocalRotation = Blend.Beyond(from, to, ease(time / seconds));
            yield return Wait.Frame;
        }
        if (run.IsNewest) leaf.LocalRotation = to;
    }
}
