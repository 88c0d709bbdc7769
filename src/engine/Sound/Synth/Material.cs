namespace Toybox.Synth;

/// <summary>What a thing is made of, as the ear knows it: which overtones it has and how long each rings.</summary>
/// <param name="Overtones">Ratio to the lowest tone, loudness, and ring time as a share of the lowest tone's.</param>
/// <param name="DecaySeconds">Seconds until the lowest tone of a thing at 440 Hz has faded by 60 dB.</param>
/// <param name="Knock">How much of the contact itself is heard.</param>
public sealed record Material(double DecaySeconds, double Knock, params (double Ratio, double Loudness, double Ring)[] Overtones)
{
    /// <summary>A hollow brick: two or three tones, gone at once.</summary>
    public static readonly Material Plastic = new(.09, .25, (1, 1, 1), (1.58, .5, .7), (2.31, .3, .5), (3.4, .12, .35));
    /// <summary>A free bar of wood, as under a marimba's mallet.</summary>
    public static readonly Material Wood = new(.28, .14, (1, 1, 1), (2.76, .28, .45), (5.4, .1, .22), (8.93, .03, .12));
    /// <summary>A tuned marimba bar: its second tone lies two octaves up.</summary>
    public static readonly Material Marimba = new(.9, .12, (1, 1, 1), (3.98, .5, .28), (9.6, .18, .1));
    /// <summary>A small steel bar: glockenspiel, bicycle bell, music box.</summary>
    public static readonly Material Metal = new(1.5, .05, (1, 1, 1), (2.756, .5, .5), (5.404, .16, .25));
    /// <summary>A round bell, with the minor third that makes it a bell.</summary>
    public static readonly Material Bell = new(1.8, .04, (.5, .4, 1.4), (1, 1, 1), (1.19, .45, .8), (1.5, .25, .6), (2, .5, .5),
        (2.76, .14, .3));
    public static readonly Material Glass = new(.55, .03, (1, 1, 1), (2.32, .4, .7), (4.25, .14, .45), (6.63, .05, .3));
    /// <summary>A drum skin or a ball.</summary>
    public static readonly Material Skin = new(.22, .1, (1, 1, 1), (1.59, .45, .6), (2.14, .25, .5), (2.65, .12, .4));
    /// <summary>Tin: a cup, a bucket, a lid.</summary>
    public static readonly Material Tin = new(.4, .08, (1, 1, 1), (1.47, .6, .8), (2.09, .5, .7), (2.56, .3, .6), (3.9, .15, .4));

    /// <summary>
    /// One hit. A soft beater (hardness near 0) wakes only the low tones, a hard one (1) all of them.
    /// </summary>
    public Audio Hit(double pitch, double hardness = .5, double ring = 1)
    {
        // Small things ring for a shorter time than big ones of the same stuff.
        double lowest = DecaySeconds * ring * Math.Pow(440 / pitch, .5);
        double longest = Overtones.Max(tone => tone.Ring) * lowest;
        var hit = new float[Audio.Length(Math.Min(longest, 4) + .01)];
        foreach (var tone in Overtones)
        {
            double frequency = pitch * tone.Ratio;
            if (frequency > 11000) continue;
            double loudness = tone.Loudness * Math.Pow(.15 + .85 * hardness, Math.Log2(tone.Ratio + 1) - 1);
            AddTone(hit, frequency, loudness, lowest * tone.Ring);
        }
        AddKnock(hit, pitch, Knock * hardness);
        Soften(hit, .0004 + .0025 * (1 - hardness));
        return new(hit);
    }

    /// <summary>A fading sine by turning a point around a shrinking circle: two products a sample.</summary>
    static void AddTone(float[] target, double frequency, double loudness, double ring)
    {
        double shrink = Math.Pow(.001, 1 / (ring * Audio.Rate));
        double turn = Math.Tau * frequency / Audio.Rate;
        double c = shrink * Math.Cos(turn);
        double s = shrink * Math.Sin(turn);
        double x = loudness;
        double y = 0;
        int length = Math.Min(target.Length, (int)(ring * Audio.Rate));
        for (int i = 0; i < length; i++)
        {
            target[i] += (float)y;
            (x, y) = (c * x - s * y, s * x + c * y);
        }
    }

    static void AddKnock(float[] target, double pitch, double loudness)
    {
        var random = new SeededRandom((uint)pitch);
        float low = 0;
        int length = Math.Min(target.Length, (int)(.006 * Audio.Rate));
        for (int i = 0; i < length; i++)
        {
            low += .3f * (random.Next() * 2 - 1 - low);
            float left = 1 - (float)i / length;
            target[i] += (float)loudness * 2 * low * left * left;
        }
    }

    static void Soften(float[] target, double seconds)
    {
        int length = Math.Min(target.Length, Audio.Length(seconds));
        for (int i = 0; i < length; i++) target[i] *= .5f - .5f * MathF.Cos(MathF.PI * i / length);
        // The last moments go to nothing, wherever the tone stood.
        int end = Math.Min(target.Length, 240);
        for (int i = 0; i < end; i++) target[^(i + 1)] *= (float)i / end;
    }
}
