namespace Mobbi.AirplaneAdventures;

/// <summary>Helper methods for rotating and animating characters.</summary>
static class TransformMath
{
    /// <summary>Makes a character look at a target for a while. Replaces any previous target.</summary>
    /// <param name="seconds">How long the character looks at the target, in seconds.</param>
    public static void LookAt(this Animal figure, Transform target, float seconds) =>
        figure.SetTemporaryObjectOfInterest(target, seconds, overrideCurrent: true);

    /// <summary>Returns the yaw rotation that makes an object at this transform's position face a point.</summary>
    public static Quaternion GetRotationTowards(this Transform from, Vector3 point) =>
        Angle.LookRotation((point - from.Position) with { Y = 0 });

    /// <summary>Half a period of a sine wave, for arcs and pulses: 0 at `t` = 0, 1 at `t` = 0.5, and 0 at `t` = 1.</summary>
    public static float GetHalfSine(float t) => MathF.Sin(MathF.PI * t);
}
