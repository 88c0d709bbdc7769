namespace Mobbi.FireRescue;

/// <summary>The rescue helicopter's descent to its landing pad. The helicopter levels out and turns to the side on the way.</summary>
readonly struct LandingPath
{
    readonly Vector3 start;
    readonly Vector3 end;
    readonly Vector3 startAngles;
    readonly Vector3 endAngles;

    public LandingPath(Transform helicopter, Vector3 padPosition)
    {
        start = helicopter.Position;
        end = start with { Y = padPosition.Y };
        // The pitch is a signed angle, because the helicopter would turn over if it was interpolated through 360 degrees.
        float startPitch = GeometryClasses.SignedAngle(helicopter.EulerAngles.X.Wrapped(360));
        startAngles = new(startPitch, helicopter.EulerAngles.Y.Wrapped(360), 0);
        endAngles = new(0, padPosition.X > start.X ? 90 : 270, 0);
    }

    /// <summary>Sets the helicopter's position and rotation at a given point in the landing.</summary>
    /// <param name="t">Landing progress from 0 to 1.</param>
    public void Place(Transform helicopter, float t)
    {
        float progress = Easing.Quadratic.Out(t);
        helicopter.Position = Blend.Lerp(start, end, progress);
        helicopter.Rotation = Angle.Euler(Blend.Lerp(startAngles, endAngles, progress));
    }
}
