namespace Toybox;

/// <summary>Tells scene objects what fingers do.</summary>
public static class Pointers
{
    internal static void Step() { }

    internal static void Reset() { }
}
