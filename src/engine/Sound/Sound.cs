namespace Toybox;

/// <summary>Plays what is asked for by name.</summary>
public static class Sound
{
    internal static void Step() { }

    internal static void Reset() { }
}
