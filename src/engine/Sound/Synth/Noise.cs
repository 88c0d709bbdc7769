namespace Toybox.Synth;

/// <summary>Noise generators for sound effects, such as air, water, friction and crumbling.</summary>
public static class Noise
{
    public static Audio White(double seconds, SeededRandom random)
    {
        var noise = new float[Audio.ToSampleCount(seconds)];
        for (int i = 0; i < noise.Length; i++) noise[i] = random.NextSigned();
        return new(noise);
    }

    /// <summary>
    /// Returns pink noise, which is weaker at high frequencies, like wind and water. It is more pleasant for children than white noise.
    /// </summary>
    public static Audio Pink(double seconds, SeededRandom random)
    {
        var noise = new float[Audio.ToSampleCount(seconds)];
        float slow = 0;
        float middle = 0;
        float quick = 0;
        for (int i = 0; i < noise.Length; i++)
        {
            float white = random.NextSigned();
            slow = .99765f * slow + white * .099046f;
            middle = .963f * middle + white * .2965164f;
            quick = .57f * quick + white * 1.0526913f;
            noise[i] = (slow + middle + quick + white * .1848f) * .3f;
        }
        return new(noise);
    }

    /// <summary>Granular synthesis: distributes short sounds at random times, for example for bubbles, crumbs, sparks or drops.</summary>
    /// <param name="density">Average number of sounds per second.</param>
    /// <param name="grain">Returns the sound for a progress from 0 (start) to 1 (end).</param>
    public static Audio Grains(double seconds, double density, SeededRandom random, Func<double, Audio> grain)
    {
        var grains = new List<(double, Audio)>();
        for (double time = 0; time < seconds; time += random.Range(.3, 1.7) / density) grains.Add((time, grain(time / seconds)));
        return Audio.Mix(grains);
    }
}
