namespace Mobbi.HomeSweetHome;

/// <summary>Clock that appears in front of the cloud while the time of day changes.</summary>
sealed class TransitionClock(SceneObject face, Transform hourHand, Transform minuteHand)
{
    public void Show() => face.IsActive = true;

    public void Hide() => face.IsActive = false;

    /// <summary>Animates the clock: it pops up, its hands spin forward, and it shrinks away.</summary>
    /// <param name="progress">Progress of the animation, from 0 to 1.</param>
    public void Animate(float progress)
    {
        const float HourHandAngle = -150, MinuteHandAngle = -1080;
        float growth = Easing.Back.Out(MathF.Min(4 * progress, 1));
        float shrinkage = MathF.Min(6 * (1 - progress), 1);
        face.Transform.LocalScale = new(growth * shrinkage + .001f);
        hourHand.LocalEulerAngles = new(0, 0, HourHandAngle * progress);
        minuteHand.LocalEulerAngles = new(0, 0, MinuteHandAngle * progress);
    }
}
