namespace Mobbi.AirplaneAdventures;

/// <summary>Helper methods for rotating and animating characters.</summary>
static class TransformMath
{
    /// <summary>Makes a character look at a target for a while. Replaces any previous target.</summary>
    /// <param name="seconds">Duration of the look, in seconds.</param>
    public static void LookAt(this Animal figure, Transform target, float seconds) =>
        figure.SetTemporaryObjectOfInterest(target, seconds, overrideCurrent: true);

    /// <summary>Returns the rotation about the vertical axis that makes an object at this transform's position face a point.</summary>
    public static Quaternion GetRotationTowards(this Transform from, Vector3 point) =>
        Angle.LookRotation((point - from.Position) with { Y = 0 });

    /// <summary>Returns half a period of a sine wave: 0 at `t` = 0, 1 at `t` = 0.5, and 0 at `t` = 1.</summary>
    public static float GetHalfSine(float t) => MathF.Sin(MathF.PI * t);
}
