namespace Toybox;

/// <summary>Moves bodies and tells who touches whom.</summary>
public static class Physics
{
    internal static void Step() { }

    internal static void Reset() { }
}
