namespace Mobbi.NumberTrain;

/// <summary>Animates a hinged lid or shutter, with an overshoot on opening and a bounce on closing.</summary>
/// <param name="owner">Component that runs the animations.</param>
/// <param name="hinge">Transform to rotate.</param>
/// <param name="closedRotation">Local rotation of the hinge when closed.</param>
sealed class Flap(Component owner, Transform hinge, Quaternion closedRotation)
{
    const float SecondsPerDegree = .01f;
    const float MinSeconds = .35f;
    const float MaxSeconds = 5;

    /// <summary>Angle from the closed rotation below which the flap counts as nearly closed, in degrees.</summary>
    const float NearlyClosedAngle = 45;

    Coroutine? swing;

    /// <summary>Whether an animation is running. If not, the hinge can be rotated directly.</summary>
    public bool IsSwinging => swing is { IsRunning: true };

    public bool IsNearlyClosed => Angle.Between(hinge.LocalRotation, closedRotation) < NearlyClosedAngle;

    /// <summary>Swings the flap open.</summary>
    /// <param name="openRotation">Local rotation of the hinge when open.</param>
    public void Open(Quaternion openRotation) => Swing(openRotation, progress => Easing.Back.Out(progress));

    public void Close() => Swing(closedRotation, Easing.Bounce.Out);

    /// <summary>Opens the flap a little and lets it fall shut, to prompt the player to put something inside.</summary>
    /// <param name="openRotation">Local rotation of the hinge when fully open.</param>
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
