using System.Diagnostics;

namespace Toybox;

/// <summary>
/// Draws all objects of a waiting, invisible scene once, spread over many frames. Drivers finish compiling a shader only when it is first
/// drawn with certain settings. With software rendering this takes longer than a frame, so that the transition to the scene would stutter.
/// </summary>
sealed class ShaderWarmUp
{
    static readonly TimeSpan frameBudget = TimeSpan.FromMilliseconds(2);

    int drawnCount;
    int drawIndex;
    long frameStart;

    /// <summary>Whether all objects have been drawn once.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Begins a frame. Then call <see cref="TryStartDraw"/> once for each object, in the same order in every frame.</summary>
    public void Begin()
    {
        drawIndex = 0;
        frameStart = 0;
    }

    /// <summary>Returns whether to draw the next object in this frame.</summary>
    public bool TryStartDraw()
    {
        int index = drawIndex;
        drawIndex++;
        if (index < drawnCount) return false;
        if (frameStart == 0) frameStart = Stopwatch.GetTimestamp();
        else if (Stopwatch.GetElapsedTime(frameStart) > frameBudget) return false;
        drawnCount++;
        return true;
    }

    /// <summary>Ends a frame of the warm-up. Sets <see cref="IsDone"/> if everything has been drawn.</summary>
    public void End() => IsDone = drawnCount >= drawIndex;
}
