namespace Toybox.Synth;

/// <summary>Air, water, friction and crumbs.</summary>
public static class Noise
{
    public static Audio White(double seconds, SeededRandom random)
    {
        var noise = new float[Audio.Length(seconds)];
        for (int i = 0; i < noise.Length; i++) noise[i] = random.Next() * 2 - 1;
        return new(noise);
    }

    /// <summary>Falls off towards the highs, as wind and water do: easier on small ears than white noise.</summary>
    public static Audio Pink(double seconds, SeededRandom random)
    {
        var noise = new float[Audio.Length(seconds)];
        float slow = 0;
        float middle = 0;
        float quick = 0;
        for (int i = 0; i < noise.Length; i++)
        {
            float white = random.Next() * 2 - 1;
            slow = .99765f * slow + white * .099046f;
            middle = .963f * middle + white * .2965164f;
            quick = .57f * quick + white * 1.0526913f;
            noise[i] = (slow + middle + quick + white * .1848f) * .3f;
        }
        return new(noise);
    }

    /// <summary>Many small copies at random moments: bubbles, crumbs, sparks, drops.</summary>
    public static Audio Grains(double seconds, double perSecond, SeededRandom random, Func<double, Audio> grain)
    {
        var parts = new List<(double, Audio)>();
        for (double at = 0; at < seconds; at += random.Range(.3, 1.7) / perSecond) parts.Add((at, grain(at / seconds)));
        return Audio.Mix(parts);
    }
}
