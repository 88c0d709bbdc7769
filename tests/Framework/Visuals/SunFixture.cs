namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of rotating suns.</summary>
public abstract class SunFixture
{
    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    /// <summary>Returns the angular velocity of the sun's rays, in degrees per second.</summary>
    protected float MeasureSpeed(Transform rays)
    {
        const float Seconds = .1f;
        float oldAngle = rays.LocalEulerAngles.Z;
        play.Wait(Seconds);
        return Angle.Difference(oldAngle, rays.LocalEulerAngles.Z) / Seconds;
    }
}
