namespace Toybox;

/// <summary>Advances all tweens once a frame.</summary>
public static class Tweens
{
    internal static void Step() { }

    internal static void Reset() { }
}
