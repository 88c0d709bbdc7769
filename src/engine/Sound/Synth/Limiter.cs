namespace Toybox.Synth;

/// <summary>
/// Stands last in the mix. It looks 3 ms ahead and turns everything down smoothly before a peak comes, so that ten toys
/// at once are full but never a shout, and never clip.
/// </summary>
public sealed class Limiter(float ceiling = .7f)
{
    const int LookAhead = 144;
    static readonly float releaseRate = (float)(1 - Math.Exp(-1 / (.15 * Audio.Rate)));

    readonly float[] waiting = new float[2 * LookAhead];
    readonly float[] neededGains = new float[LookAhead];
    readonly float[] gains = new float[LookAhead];
    float minGain = 1;
    float held = 1;
    double sum = LookAhead;
    int at;
    int keep;
    bool started;

    /// <summary>Works in place on left and right samples in turn.</summary>
    public void Process(Span<float> stereo)
    {
        if (!started)
        {
            Array.Fill(neededGains, 1);
            Array.Fill(gains, 1);
            started = true;
        }
        for (int i = 0; i + 1 < stereo.Length; i += 2)
        {
            float peak = Math.Max(Math.Abs(stereo[i]), Math.Abs(stereo[i + 1]));
            float need = neededGains[at] = peak > ceiling ? ceiling / peak : 1;
            if (need <= minGain)
            {
                minGain = need;
                keep = LookAhead;
            }
            // The strongest peak has passed; only now is the next strongest looked for.
            else if (--keep == 0)
            {
                minGain = neededGains.Min();
                keep = 1;
            }
            held = minGain < held ? minGain : held + releaseRate * (minGain - held);
            // The average over the time ahead turns the step into a slope that arrives in time.
            sum += held - gains[at];
            gains[at] = held;
            float gain = (float)Math.Min(1, sum / LookAhead);
            (stereo[i], waiting[2 * at]) = (waiting[2 * at] * gain, stereo[i]);
            (stereo[i + 1], waiting[2 * at + 1]) = (waiting[2 * at + 1] * gain, stereo[i + 1]);
            at = (at + 1) % LookAhead;
        }
    }
}
