namespace Toybox;

/// <summary>Lets every animator write the pose of its joints.</summary>
public static class Animators
{
    internal static void Step() { }

    internal static void Reset() { }
}
