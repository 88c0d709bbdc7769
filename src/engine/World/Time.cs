namespace Toybox;

/// <summary>The clocks of play. They move in even steps, whatever the display does.</summary>
public static class Time
{
    /// <summary>Length of an update and of a physics step, in seconds.</summary>
    public const float Step = 1f / 60, PhysicsStep = .02f;

    /// <summary>Sums of steps differ a little from round numbers of seconds; nobody should wait a frame for that.</summary>
    internal const double Tolerance = 1e-4;

    static float scale = 1;

    /// <summary>Play time since the last frame; 0 while play stands still.</summary>
    public static float Delta { get; private set; }

    public static float UnscaledDelta { get; private set; }

    /// <summary>Play time since the start, in seconds.</summary>
    public static double Now { get; private set; }

    public static double UnscaledNow { get; private set; }

    /// <summary>Counts frames since the start.</summary>
    public static long Frame { get; private set; }

    /// <summary>How fast play goes: 0 stands still, though buttons and the back key go on working.</summary>
    public static float Scale
    {
        get => scale;
        set => scale = MathF.Max(value, 0);
    }

    internal static void Advance(float seconds)
    {
        Frame++;
        (UnscaledDelta, Delta) = (seconds, seconds * scale);
        UnscaledNow += UnscaledDelta;
        Now += Delta;
    }

    internal static void Reset() => (Frame, Now, UnscaledNow, Delta, UnscaledDelta, scale) = (0, 0, 0, 0, 0, 1);
}
