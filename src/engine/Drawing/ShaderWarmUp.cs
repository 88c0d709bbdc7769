using System.Diagnostics;

namespace Toybox;

/// <summary>
/// Shader warm-up: draws all objects of a scene once before it is shown, spread over many frames. Drivers finish compiling a shader only
/// when it is first drawn with certain settings. With software rendering, this takes longer than a frame, so that the transition to the
/// scene would stutter.
/// </summary>
sealed class ShaderWarmUp
{
    static readonly TimeSpan frameBudget = TimeSpan.FromMilliseconds(2);

    // Number of objects that have been drawn in all frames so far. They are the first ones in the drawing order.
    int drawnCount;

    // Number of objects that the current frame has asked for so far.
    int requestedCount;

    // Timestamp of the first object that was drawn in the current frame, or null.
    long? firstDrawTime;

    /// <summary>Whether all objects have been drawn once.</summary>
    public bool IsDone { get; private set; }

    bool HasTimeLeft => firstDrawTime is not { } start || Stopwatch.GetElapsedTime(start) <= frameBudget;

    /// <summary>
    /// Begins a frame of the warm-up. Then call <see cref="TryStartDraw"/> once for each object, in the same order in every frame.
    /// </summary>
    public void Begin()
    {
        requestedCount = 0;
        firstDrawTime = null;
    }

    /// <summary>
    /// Returns whether to draw the next object in this frame. False if it has already been drawn, or if the frame's time budget is used up.
    /// </summary>
    public bool TryStartDraw()
    {
        requestedCount++;
        bool isAlreadyDrawn = requestedCount <= drawnCount;
        if (isAlreadyDrawn || !HasTimeLeft) return false;
        firstDrawTime ??= Stopwatch.GetTimestamp();
        drawnCount++;
        return true;
    }

    /// <summary>Ends a frame of the warm-up. Sets <see cref="IsDone"/> if everything has been drawn.</summary>
    public void End() => IsDone = drawnCount >= requestedCount;
}
