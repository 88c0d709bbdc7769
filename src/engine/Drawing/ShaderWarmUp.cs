using System.Diagnostics;

namespace Toybox;

/// <summary>
/// Warms up shaders: a place that waits off the screen is drawn once ahead, one thing after the other over many frames. Drivers finish a
/// shader only when it first meets a kind of picture or of blending; without a graphics card, that takes longer than a frame, and a swipe
/// would stand still.
/// </summary>
sealed class ShaderWarmUp
{
    static readonly TimeSpan frameBudget = TimeSpan.FromMilliseconds(2);

    int done;
    int drawIndex;
    long start;

    /// <summary>Everything has had its turn.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Call it once a frame, and then <see cref="DrawsNext"/> for each thing in the same order.</summary>
    public void Begin() => (drawIndex, start) = (0, 0);

    /// <summary>Whether the next thing is to be drawn in this frame.</summary>
    public bool DrawsNext()
    {
        if (drawIndex++ < done) return false;
        if (start == 0) start = Stopwatch.GetTimestamp();
        else if (Stopwatch.GetElapsedTime(start) > frameBudget) return false;
        done++;
        return true;
    }

    public void End() => IsDone = done >= drawIndex;
}
