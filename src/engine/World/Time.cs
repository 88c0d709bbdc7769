namespace Toybox;

/// <summary>Game clocks. They advance in fixed time steps, regardless of the refresh rate of the display.</summary>
public static class Time
{
    /// <summary>Duration of a frame, in seconds.</summary>
    public const float FrameSeconds = 1f / 60;

    /// <summary>Duration of a physics step, in seconds.</summary>
    public const float PhysicsStep = .02f;

    /// <summary>Tolerance for time comparisons, in seconds. Prevents rounding errors from delaying timers by a frame.</summary>
    internal const double Tolerance = 1e-4;

    static float scale = 1;

    /// <summary>Game time since the last frame, in seconds. 0 while <see cref="Scale"/> is 0.</summary>
    public static float Delta { get; private set; }

    public static float UnscaledDelta { get; private set; }

    /// <summary>Game time since the start, in seconds. Its speed depends on <see cref="Scale"/>.</summary>
    public static double Now { get; private set; }

    public static double UnscaledNow { get; private set; }

    /// <summary>Number of frames since the start.</summary>
    public static long FrameCount { get; private set; }

    /// <summary>
    /// Time scale: the speed of game time, 1 by default. At 0, the game is paused, but buttons and the back key still work.
    /// </summary>
    public static float Scale
    {
        get => scale;
        set => scale = MathF.Max(value, 0);
    }

    internal static void Advance(float seconds)
    {
        FrameCount++;
        UnscaledDelta = seconds;
        Delta = seconds * scale;
        UnscaledNow += UnscaledDelta;
        Now += Delta;
    }

    internal static void Reset()
    {
        FrameCount = 0;
        Now = 0;
        UnscaledNow = 0;
        Delta = 0;
        UnscaledDelta = 0;
        scale = 1;
    }
}
