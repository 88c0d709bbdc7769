namespace Mobbi;

/// <summary>Swings doors, lids and shutters.</summary>
public static class Hinge
{
    const float SecondsADegree = .01f, Quickest = .35f, Slowest = 5;

    /// <summary>How long windows take from one rotation to another.</summary>
    public static float SecondsBetween(Quaternion from, Quaternion to) =>
        Math.Clamp(Angle.Between(from, to) * SecondsADegree, Quickest, Slowest);

    /// <summary>Turns a leaf until it is there. An ease may take it beyond its end for a while.</summary>
    /// <param name="run">Given one, it ends when a newer run has the leaf.</param>
    public static IEnumerator<Wait> Swing(Transform leaf, Quaternion to, float seconds, Func<float, float> ease,
        RunToken.RunOf? run = null)
    {
        var from = leaf.LocalRotation;
        yield return Wait.Over(seconds, share => leaf.LocalRotation = Blend.LerpUnclamped(from, to, ease(share)),
            asLongAs: () => run is not { IsNewest: false });
    }
}
