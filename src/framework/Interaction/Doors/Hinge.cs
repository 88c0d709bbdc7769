namespace Mobbi;

/// <summary>Animations for hinged objects, such as doors, lids and shutters.</summary>
public static class Hinge
{
    const float SecondsPerDegree = .01f;
    const float MinSeconds = .35f;
    const float MaxSeconds = 5;

    /// <summary>Returns how long a hinged object takes to swing from one rotation to another, in seconds.</summary>
    public static float GetSwingSeconds(Quaternion from, Quaternion to) =>
        Math.Clamp(Angle.Between(from, to) * SecondsPerDegree, MinSeconds, MaxSeconds);

    /// <summary>Coroutine that swings a hinged object to a local rotation, with an easing function.</summary>
    /// <param name="generation">Token that stops the animation when a newer one starts, or null.</param>
    public static IEnumerator<Wait> Swing(Transform leaf, Quaternion to, float seconds, Func<float, float> ease,
        GenerationCounter.Generation? generation = null)
    {
        var from = leaf.LocalRotation;
        yield return Wait.Over(seconds, progress => leaf.LocalRotation = Blend.LerpUnclamped(from, to, ease(progress)),
            asLongAs: () => generation is not { IsCurrent: false });
    }
}
