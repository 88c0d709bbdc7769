namespace Toybox;

/// <summary>The device's accelerometer, used to detect how a tablet is tilted.</summary>
public static class Accelerometer
{
    /// <summary>
    /// Default value of <see cref="Gravity"/>: a tablet tilted 30 degrees up from horizontal. Used on devices without an accelerometer.
    /// </summary>
    public static readonly Vector3 Default = new(0, -.5f, -.866f);

    /// <summary>
    /// Gravity vector in screen space: x is right, y is up, z points out of the screen. Its length is 1 while the device is still.
    /// </summary>
    public static Vector3 Gravity { get; set; } = Default;

    internal static void Reset() => Gravity = Default;
}
