namespace Mobbi.NumberTrain;

/// <summary>A lid or a shutter on a hinge. It swings past open and back, and shuts with a bounce; the newest of these wins.</summary>
sealed class Flap(Component owner, Transform leaf, Quaternion shut)
{
    /// <summary>Seconds for each degree, and at least.⧉3</summary>
    const float SecondsPerDegree = .01f;
    const float MinSeconds = .35f;
    const float MaxSeconds = 5;

    Coroutine? swing;

    /// <summary>It turns by itself. When it does not, whoever owns it may turn it.</summary>
    public bool IsSwinging => swing is { IsRunning: true };

    public bool IsNearlyShut => Angle.Between(leaf.LocalRotation, shut) < 45;

    public void Open(Quaternion open) => Swing(open, progress => Easing.Back.Out(progress));

    public void Close() => Swing(shut, Easing.Bounce.Out);

    /// <summary>Opens a little, and falls shut: something goes in here.</summary>
    public void Wiggle(Quaternion open)
    {
        const float Little = .25f;
        owner.Restart(ref swing, Peep());

        IEnumerator<Wait> Peep()
        {
            yield return Wait.Over(.35f, progress => leaf.LocalRotation = Blend.Lerp(shut, open, Little * Easing.Cubic.Out(progress)));
            yield return Wait.Over(.8f,
                progress => leaf.LocalRotation = Blend.Lerp(shut, open, Little * (1 - Easing.Bounce.Out(progress))));
            leaf.LocalRotation = shut;
        }
    }

    void Swing(Quaternion to, Func<float, float> ease)
    {
        var from = leaf.LocalRotation;
        owner.Over(ref swing, Math.Clamp(Angle.Between(from, to) * SecondsPerDegree, MinSeconds, MaxSeconds),
            progress => leaf.LocalRotation = Blend.LerpUnclamped(from, to, ease(progress)));
    }
}
