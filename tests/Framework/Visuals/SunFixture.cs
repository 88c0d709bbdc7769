using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>Scene in which tests add suns and measure how fast they rotate.</summary>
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
