namespace Toybox.Toys.Motion;

/// <summary>Timing of a walk cycle at a normal pace. People and animals share it. A cycle consists of two steps.</summary>
static class WalkCycle
{
    public const float Seconds = .8f;

    /// <summary>Walk cycles per second.</summary>
    public const float Frequency = 1 / Seconds;

    /// <summary>Events that play the sound of a footstep.</summary>
    public static readonly ClipEvent[] Footsteps = [(.2f, FigureClips.Step), (.6f, FigureClips.Step)];

    /// <summary>Sine wave between -1 and 1 with one oscillation per cycle, such as the swing of a leg.</summary>
    public static float SwingPerCycle(float time, float phase = 0) => Curves.SineWave(time, Frequency, phase);

    /// <summary>Sine wave between -1 and 1 with one oscillation per step, such as the nodding of the head.</summary>
    public static float SwingPerStep(float time, float phase = 0) => Curves.SineWave(time, 2 * Frequency, phase);
}
