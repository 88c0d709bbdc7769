namespace Toybox;

/// <summary>Accelerometer of the device, which shows how a tablet is tilted.</summary>
public static class Accelerometer
{
    /// <summary>
    /// Default <see cref="Gravity"/> for devices without an accelerometer: a tablet tilted 30 degrees up from horizontal.
    /// </summary>
    public static readonly Vector3 Default = new(0, -.5f, -.866f);

    /// <summary>
    /// Gravity vector in screen space: x is right, y is up, z points out of the screen. Its length is 1 while the device is still.
    /// </summary>
    public static Vector3 Gravity { get; set; } = Default;

    internal static void Reset() => Gravity = Default;
}
