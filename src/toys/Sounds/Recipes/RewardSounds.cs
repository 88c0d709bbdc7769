using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Recipes for the sounds of rewards, hints and magic. They are short melodies in the pentatonic scale, which fits all music.
/// </summary>
static class RewardSounds
{
    /// <summary>Generates a melody that is played on tuned bars of a material.</summary>
    /// <param name="gap">Interval between two notes, in seconds.</param>
    /// <param name="steps">Steps of the pentatonic scale.</param>
    static Audio Play(Material bar, double gap, double ring, params int[] steps) =>
        Audio.Mix(steps.Select((step, i) =>
        (i * gap, bar.Hit(Pitch.FromPentatonicStep(step), .45, ring) * (.75 + .25 * i / steps.Length))));

    /// <summary>Generates the sound of a hint: two notes that rise like a question.</summary>
    public static Audio Prompt(SoundName name)
    {
        int first = name.Variant == 1 ? 3 : 2;
        return Play(Material.Marimba, .13, .8, first, first + 2) + (Play(Material.Metal, 0, .3, first + 2) * .12).Delayed(.13);
    }

    public static Audio Appear(SoundName name)
    {
        int first = (name.Number + name.Variant) % 3;
        return Play(Material.Marimba, .055, .6, first, 2 + first, 5 + first) + Bricks.Pop(.06, 300, 800) * .4;
    }

    public static Audio Vanish(SoundName name) => Play(Material.Marimba, .055, .5, 5, 2, 0) + Springs.Swish(new("swish_small_out")) * .3;

    /// <summary>Generates the sound for a correct answer: a short rising melody, which is different in each take.</summary>
    public static Audio Success(SoundName name)
    {
        int[] steps = name.Variant switch { 1 => [0, 3, 2, 5], 2 => [2, 3, 4, 5], _ => [0, 2, 3, 5] };
        return (Play(Material.Marimba, .085, .9, steps) + Play(Material.Metal, .085, .5, [.. steps.Select(step => step + 5)]) * .16)
            .Reverb(.15);
    }

    /// <summary>Generates the fanfare for winning a whole game.</summary>
    public static Audio Triumph(SoundName name) =>
        (Play(Material.Marimba, .1, 1, 0, 2, 3, 5, 3, 5)
            + (Play(Material.Marimba, 0, 1.4, 0, 2, 3, 5) + Play(Material.Metal, .05, .7, 5, 7, 8, 10) * .2).Delayed(.62))
            .Reverb(.18, .4);

    /// <summary>Generates the sound for a wrong answer: two soft falling notes.</summary>
    public static Audio Wrong(SoundName name)
    {
        double first = Pitch.FromMidiKey(64);
        double second = Pitch.FromMidiKey(60);
        return Material.Marimba.Hit(first, .35, .5) + (Material.Marimba.Hit(second, .35, .6) * .9).Delayed(.16)
            + Oscillator.WarmSine(.36, Exponential((0, first), (.15, first), (.17, second), (.36, second * .97)),
                .8) * FadeInOut(.02, .14) * .25;
    }

    /// <summary>Generates the sound of a collected star. Each further star has a higher pitch.</summary>
    public static Audio Star(SoundName name)
    {
        int step = 5 + (name.Number + name.Variant) % 5;
        Audio Point(int at) => Material.Metal.Hit(Pitch.FromPentatonicStep(at), .3, .6) * .7
            + Material.Marimba.Hit(Pitch.FromPentatonicStep(at - 5), .3, .6) * .5;
        return (Point(step - 2) * .45 + Point(step).Delayed(.055)).Reverb(.18);
    }

    /// <summary>Generates a sparkling sound of many small bells.</summary>
    public static Audio Sparkle(SoundName name)
    {
        int count = (int)(9 * name.Size);
        return Audio.Mix(Enumerable.Range(0, count).Select(i => (i * .06 + name.Random.Range(0, .025),
            Material.Metal.Hit(Pitch.FromPentatonicStep(5 + (int)(name.Random.Next() * 6)), .2, .35) * (.9 - .6 * i / count)))).Reverb(.2);
    }

    public static Audio Harp(SoundName name) =>
        Audio.Sequence(11, .045, i => PluckedString.Harp.Pluck(Pitch.FromPentatonicStep(i - 4), .9) * (.5 + .04 * i)).Reverb(.18, .4);

    /// <summary>Generates a harp glissando with small bells. The number in the sound's name determines the first note.</summary>
    public static Audio Rainbow(SoundName name) =>
        (Audio.Sequence(9, .06, i => PluckedString.Harp.Pluck(Pitch.FromPentatonicStep(i - 3 + name.Number % 5), .8) * .6
        + Material.Metal.Hit(Pitch.FromPentatonicStep(i + 2 + name.Number % 5), .2, .4) * .16)
        + Noise.Pink(.8, name.Random).BandPass(Exponential((0, 600), (.8, 2200)), 1.5) * FadeInOut(.4, .3) * .12).Reverb(.22, .4);

    /// <summary>Generates the sound of a heart that is won or lost. The number in the sound's name determines the pitch.</summary>
    public static Audio Heart(SoundName name)
    {
        int step = name.Number;
        return name.HasAny("lose", "loose") ? Play(Material.Marimba, .14, .8, step + 1, step - 1)
            : Play(Material.Marimba, .11, .9, step - 1, step + 1)
            + (Material.Metal.Hit(Pitch.FromPentatonicStep(step + 6), .2, .5) * .15).Delayed(.11);
    }

    public static Audio Dream(SoundName name)
    {
        bool isEnding = name.HasAny("out", "off");
        var steps = Enumerable.Range(0, 12).Select(i =>
            (i * .07, PluckedString.Harp.Pluck(Pitch.FromPentatonicStep((isEnding ? 11 - i : i) % 6 + (isEnding ? 11 - i : i) / 3 - 3),
            1) * .5));
        var breath =
            Oscillator.Sine(1.2,
            Exponential((0, isEnding ? 520 : 260), (1.2, isEnding ? 260 : 520)).WithVibrato(6, .03)) * FadeInOut(.4, .5);
        return (Audio.Mix(steps) + breath * .2).Reverb(.35, .7);
    }

    public static Audio Fireworks(SoundName name)
    {
        Audio Glitter(double at) =>
            Material.Metal.Hit(Pitch.FromPentatonicStep(5 + (int)(name.Random.Next() * 5)), .2, .15) * .22 * (1 - at);
        Audio One(double pitch) => Oscillator.Sine(.32, Exponential((0, 420 * pitch), (.32, 1150 * pitch))) * FadeInOut(.1, .08) * .3
            + (Noise.Pink(.4, name.Random).LowPass(Exponential((0, 1800), (.4, 300))) * Decay(.45, .004)
                + Oscillator.Sine(.2, Exponential((0, 190), (.2, 80))) * Decay(.25) * .8
                    + Noise.Grains(.5, 24, name.Random, Glitter)).Delayed(.33);
        int count = name.HasAny("long", "mixed", "multi", "fireworks") && !name.Has("short") ? 3 : 1;
        return Audio.Sequence(count, .42, i => One(name.Random.Range(.85, 1.2)) * (1 - .12 * i)).Reverb(.18);
    }

    /// <summary>Generates the sound of a confetti cannon, with rustling and sparkling paper.</summary>
    public static Audio Confetti(SoundName name) =>
        Bricks.Pop(.09, 260, 620) + Noise.Pink(.15, name.Random).LowPass(2000) * Decay(.15) * .9
        + (Springs.Rustle(new("leaves_long")) * .5 + Sparkle(new("sparkles_short")) * .35).Delayed(.06);

    /// <summary>Generates the sound for the last two seconds of a timer: rising notes.</summary>
    public static Audio Timer(SoundName name) => Audio.Sequence(12, .16, i =>
        Material.Marimba.Hit(Pitch.FromPentatonicStep(i / 2 - 2), .4, .4) * (.55 + .04 * i)
        + Material.Plastic.Hit(i % 2 == 0 ? 1100 : 900, .3) * .3);

    public static Audio Countdown(SoundName name) =>
        Material.Marimba.Hit(Pitch.FromPentatonicStep(name.Number == 0 ? 5 : 3 - name.Number), .5, 1.2)
        + Oscillator.WarmSine(.25, Pitch.FromPentatonicStep(name.Number == 0 ? 5 : 3 - name.Number)) * FadeInOut(.01, .12) * .3;

    /// <summary>Generates the sound of a growing plant: rising notes and a rising tone.</summary>
    public static Audio Grow(SoundName name) =>
        Play(Material.Marimba, .09, .6, name.Number, 1 + name.Number, 2 + name.Number, 4 + name.Number)
        + Oscillator.WarmSine(.45, Exponential((0, 180), (.45, 430 + 40 * name.Number)).WithVibrato(14, .02),
            .8) * FadeInOut(.06, .15) * .3;

    public static Audio Teleport(SoundName name) =>
        (Oscillator.Sine(.7, Exponential((0, 300), (.7, 1200)).WithVibrato(18, .15)) * FadeInOut(.08, .3) * .5
        + Sparkle(new("sparkle")) * .4)
        .Reverb(.25, .5);
}
