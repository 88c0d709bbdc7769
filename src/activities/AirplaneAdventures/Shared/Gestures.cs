namespace Mobbi.AirplaneAdventures;

/// <summary>Short ways to say what the figures of all four places do.</summary>
static class Gestures
{
    /// <summary>Looks there for so many seconds, whatever it looked at before.</summary>
    public static void LookAt(this Animal figure, Transform target, float seconds) =>
        figure.SetTemporaryObjectOfInterest(target, seconds, true);

    /// <summary>The rotation that looks at a point without nodding.</summary>
    public static Quaternion Towards(this Transform from, Vector3 point) => Angle.LookRotation((point - from.Position) with { Y = 0 });

    /// <summary>0 at both ends of a share and 1 in its middle.</summary>
    public static float Hump(float share) => MathF.Sin(MathF.PI * share);
}
