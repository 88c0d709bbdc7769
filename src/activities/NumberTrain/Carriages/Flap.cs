namespace Mobbi.NumberTrain;

/// <summary>Animates a hinged lid or shutter, with an overshoot when it opens and a bounce when it closes.</summary>
/// <param name="owner">Component that runs the animations.</param>
/// <param name="hinge">Transform that is rotated.</param>
/// <param name="closedRotation">Local rotation of the hinge when the lid is closed.</param>
sealed class Flap(Component owner, Transform hinge, Quaternion closedRotation)
{
    const float SecondsPerDegree = .01f;
    const float MinSeconds = .35f;
    const float MaxSeconds = 5;

    /// <summary>Angle at or below which the lid or shutter counts as nearly closed, in degrees.</summary>
    const float NearlyClosedAngle = 45;

    Coroutine? swing;

    /// <summary>Whether an animation is running. While false, the owner may set the rotation of the hinge directly.</summary>
    public bool IsSwinging => swing is { IsRunning: true };

    public bool IsNearlyClosed => Angle.Between(hinge.LocalRotation, closedRotation) < NearlyClosedAngle;

    /// <summary>Opens the lid or shutter to a local rotation of its hinge, with an animation.</summary>
    public void Open(Quaternion openRotation) => Swing(openRotation, progress => Easing.Back.Out(progress));

    public void Close() => Swing(closedRotation, Easing.Bounce.Out);

    /// <summary>Opens the lid a little and lets it fall shut, as a hint that an object belongs behind it.</summary>
    public void Wiggle(Quaternion openRotation)
    {
        const float OpenFraction = .25f;
        owner.Restart(ref swing, OpenAndClose());

        IEnumerator<Wait> OpenAndClose()
        {
            yield return Wait.Over(.35f, progress => SetOpen(OpenFraction * Easing.Cubic.Out(progress)));
            yield return Wait.Over(.8f, progress => SetOpen(OpenFraction * (1 - Easing.Bounce.Out(progress))));
            hinge.LocalRotation = closedRotation;
        }

        void SetOpen(float fraction) => hinge.LocalRotation = Blend.Lerp(closedRotation, openRotation, fraction);
    }

    void Swing(Quaternion targetRotation, Func<float, float> ease)
    {
        var startRotation = hinge.LocalRotation;
        float seconds = Math.Clamp(Angle.Between(startRotation, targetRotation) * SecondsPerDegree, MinSeconds, MaxSeconds);
        owner.Over(ref swing, seconds,
            progress => hinge.LocalRotation = Blend.LerpUnclamped(startRotation, targetRotation, ease(progress)));
    }
}
