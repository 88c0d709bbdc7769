namespace Toybox;

/// <summary>How the device is held.</summary>
public static class Tilt
{
    /// <summary>Leaned back in two hands, as most are. Machines that cannot feel it stay like this.</summary>
    public static readonly Vector3 Usual = new(0, -.5f, -.866f);

    /// <summary>Where down is, seen from the screen, with length 1 while nobody shakes it.</summary>
    public static Vector3 Now { get; set; } = Usual;

    internal static void Reset() => Now = Usual;
}
