namespace Toybox;

/// <summary>How the device is held.</summary>
public static class Accelerometer
{
    /// <summary>Leaned back in two hands, as most are. Machines that cannot feel it stay like this.</summary>
    public static readonly Vector3 Default = new(0, -.5f, -.866f);

    /// <summary>Where down is, seen from the screen, with length 1 while nobody shakes it.</summary>
    public static Vector3 Gravity { get; set; } = Default;

    internal static void Reset() => Gravity = Default;
}
