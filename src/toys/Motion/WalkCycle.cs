namespace Toybox.Toys.Motion;

/// <summary>Timing of a walk cycle at normal pace, shared by people and animals. A cycle has two steps.</summary>
static class WalkCycle
{
    public const float Seconds = .8f;

    /// <summary>Number of walk cycles per second.</summary>
    public const float Frequency = 1 / Seconds;

    /// <summary>Animation events that trigger the footstep sounds of a walk cycle.</summary>
    public static readonly ClipEvent[] Footsteps = [(.2f, FigureClips.Step), (.6f, FigureClips.Step)];

    /// <summary>Sine wave from -1 to 1 with one oscillation per walk cycle, for example for a swinging leg.</summary>
    public static float SwingPerCycle(float time, float phase = 0) => Curves.SineWave(time, Frequency, phase);

    /// <summary>Sine wave from -1 to 1 with one oscillation per step, for example for a nodding head.</summary>
    public static float SwingPerStep(float time, float phase = 0) => Curves.SineWave(time, 2 * Frequency, phase);
}
