namespace Toybox.Synth;

/// <summary>
/// A small room: eight delays that feed each other and lose their highs on the way. Their lengths share no factor, so
/// that no note finds a corner in which it booms or vanishes.
/// </summary>
public static class Reverb
{
    static readonly int[] delays = [601, 743, 887, 1051, 1277, 1489, 1693, 1999];

    /// <summary>Share is the room's loudness against the sound's own: 0.1 is hardly noticed, 0.5 is a bathroom.</summary>
    public static Audio Apply(Audio dry, double progress, double seconds)
    {
        var output = new float[dry.Samples.Length + Audio.Length(seconds * .8)];
        var lines = Array.ConvertAll(delays, delay => new float[delay]);
        var keep = Array.ConvertAll(delays, delay => (float)Math.Pow(.001, delay / (seconds * Audio.Rate)));
        var places = new int[delays.Length];
        var heard = new float[delays.Length];
        // The longer a room rings, the more of the sound it gathers; this takes the gathering out of the loudness.
        float wet = (float)(progress * Math.Sqrt((1 - keep.Average() * keep.Average()) * .7));
        for (int i = 0; i < output.Length; i++)
        {
            float input = i < dry.Samples.Length ? dry.Samples[i] : 0;
            float sum = 0;
            float room = 0;
            for (int n = 0; n < lines.Length; n++)
            {
                heard[n] += .45f * (lines[n][places[n]] - heard[n]);
                sum += heard[n];
                room += n % 2 == 0 ? heard[n] : -heard[n];
            }
            for (int n = 0; n < lines.Length; n++)
            {
                lines[n][places[n]] = input + keep[n] * (heard[n] - .25f * sum);
                if (++places[n] == lines[n].Length) places[n] = 0;
            }
            output[i] = input + wet * room;
        }
        return new(output);
    }
}
