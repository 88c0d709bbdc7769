using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Recipes for the sounds of rewards, hints and magic. They are short melodies in the pentatonic scale, which fits all music.
/// </summary>
static class RewardSounds
{
    // Hints and answers

    /// <summary>Generates the sound of a hint: two notes that rise like a question.</summary>
    public static Audio Prompt(SoundName name)
    {
        int firstStep = name.Take == 1 ? 3 : 2;
        int secondStep = firstStep + 2;
        var melody = PlayMelody(Material.Marimba, interval: .13, ring: .8, steps: [firstStep, secondStep]);
        var glint = PlayMelody(Material.Metal, interval: 0, ring: .3, steps: [secondStep]) * .12;
        return melody + glint.Delayed(.13);
    }

    /// <summary>Generates the sound for a correct answer: a short rising melody, which is different in each take.</summary>
    public static Audio Success(SoundName name)
    {
        int[] steps = name.Take switch { 1 => [0, 3, 2, 5], 2 => [2, 3, 4, 5], _ => [0, 2, 3, 5] };
        int[] highSteps = [.. steps.Select(step => step + 5)];
        var melody = PlayMelody(Material.Marimba, interval: .085, ring: .9, steps);
        var glints = PlayMelody(Material.Metal, interval: .085, ring: .5, highSteps) * .16;
        return (melody + glints).Reverb(amount: .15);
    }

    /// <summary>Generates the sound for a wrong answer: two soft falling notes.</summary>
    public static Audio Wrong(SoundName name)
    {
        double firstPitch = Pitch.FromMidiKey(64);
        double secondPitch = Pitch.FromMidiKey(60);
        var firstNote = Material.Marimba.Hit(firstPitch, hardness: .35, decayFactor: .5);
        var secondNote = Material.Marimba.Hit(secondPitch, hardness: .35, decayFactor: .6) * .9;
        var voicePitch = Exponential((0, firstPitch), (.15, firstPitch), (.17, secondPitch), (.36, secondPitch * .97));
        var voice = Oscillator.WarmSine(seconds: .36, voicePitch, overtones: .8) * FadeInOut(.02, .14) * .25;
        return firstNote + secondNote.Delayed(.16) + voice;
    }

    /// <summary>Generates the sound for the last two seconds of a timer: rising notes.</summary>
    public static Audio Timer(SoundName name) => Audio.Sequence(12, interval: .16, i =>
    {
        var note = Material.Marimba.Hit(Pitch.FromPentatonicStep(i / 2 - 2), hardness: .4, decayFactor: .4) * (.55 + .04 * i);
        var tick = Material.Plastic.Hit(i % 2 == 0 ? 1100 : 900, hardness: .3) * .3;
        return note + tick;
    });

    public static Audio Countdown(SoundName name)
    {
        double pitch = Pitch.FromPentatonicStep(name.Number == 0 ? 5 : 3 - name.Number);
        var bar = Material.Marimba.Hit(pitch, hardness: .5, decayFactor: 1.2);
        var tone = Oscillator.WarmSine(.25, pitch) * FadeInOut(.01, .12) * .3;
        return bar + tone;
    }

    // Rewards

    /// <summary>Generates the fanfare for winning a whole game.</summary>
    public static Audio Triumph(SoundName name)
    {
        var melody = PlayMelody(Material.Marimba, interval: .1, ring: 1, steps: [0, 2, 3, 5, 3, 5]);
        var chord = PlayMelody(Material.Marimba, interval: 0, ring: 1.4, steps: [0, 2, 3, 5]);
        var glints = PlayMelody(Material.Metal, interval: .05, ring: .7, steps: [5, 7, 8, 10]) * .2;
        return (melody + (chord + glints).Delayed(.62)).Reverb(amount: .18, seconds: .4);
    }

    /// <summary>Generates the sound of collecting a star. The pitch rises with each star.</summary>
    public static Audio Star(SoundName name)
    {
        int step = 5 + (name.Number + name.Take) % 5;
        return (Twinkle(step - 2) * .45 + Twinkle(step).Delayed(.055)).Reverb(amount: .18);

        static Audio Twinkle(int step)
        {
            var glint = Material.Metal.Hit(Pitch.FromPentatonicStep(step), hardness: .3, decayFactor: .6) * .7;
            var body = Material.Marimba.Hit(Pitch.FromPentatonicStep(step - 5), hardness: .3, decayFactor: .6) * .5;
            return glint + body;
        }
    }

    /// <summary>Generates the sound of a heart being won or lost. The number in the sound's name determines the pitch.</summary>
    public static Audio Heart(SoundName name)
    {
        int step = name.Number;
        if (name.HasAny("lose", "loose")) return PlayMelody(Material.Marimba, interval: .14, ring: .8, steps: [step + 1, step - 1]);
        var melody = PlayMelody(Material.Marimba, interval: .11, ring: .9, steps: [step - 1, step + 1]);
        var glint = Material.Metal.Hit(Pitch.FromPentatonicStep(step + 6), hardness: .2, decayFactor: .5) * .15;
        return melody + glint.Delayed(.11);
    }

    public static Audio Fireworks(SoundName name)
    {
        bool isLong = name.HasAny("long", "mixed", "multi", "fireworks") && !name.Has("short");
        return Audio.Sequence(isLong ? 3 : 1, interval: .42, i => Explode(name.Random.Range(.85, 1.2)) * (1 - .12 * i)).Reverb(amount: .18);

        Audio Explode(double pitch)
        {
            var rocket = Oscillator.Sine(.32, Exponential((0, 420 * pitch), (.32, 1150 * pitch))) * FadeInOut(.1, .08) * .3;
            var blast = Noise.Pink(.4, name.Random).LowPass(Exponential((0, 1800), (.4, 300))) * Decay(.45, attackSeconds: .004);
            var boom = Oscillator.Sine(.2, Exponential((0, 190), (.2, 80))) * Decay(.25) * .8;
            var sparks = Noise.Grains(seconds: .5, density: 24, name.Random, CreateSpark);
            return rocket + (blast + boom + sparks).Delayed(.33);
        }

        Audio CreateSpark(double progress)
        {
            int step = 5 + (int)(name.Random.Next() * 5);
            return Material.Metal.Hit(Pitch.FromPentatonicStep(step), hardness: .2, decayFactor: .15) * .22 * (1 - progress);
        }
    }

    /// <summary>Generates the sound of a confetti cannon, with rustling and sparkling paper.</summary>
    public static Audio Confetti(SoundName name)
    {
        var cannon = Bricks.Pop(seconds: .09, startPitch: 260, endPitch: 620);
        var blast = Noise.Pink(.15, name.Random).LowPass(2000) * Decay(.15) * .9;
        var paper = Springs.Rustle(new("leaves_long")) * .5 + Sparkle(new("sparkles_short")) * .35;
        return cannon + blast + paper.Delayed(.06);
    }

    // Magic

    public static Audio Appear(SoundName name)
    {
        int firstStep = (name.Number + name.Take) % 3;
        return PlayMelody(Material.Marimba, interval: .055, ring: .6, steps: [firstStep, 2 + firstStep, 5 + firstStep])
            + Bricks.Pop(seconds: .06, startPitch: 300, endPitch: 800) * .4;
    }

    public static Audio Vanish(SoundName name) =>
        PlayMelody(Material.Marimba, interval: .055, ring: .5, steps: [5, 2, 0]) + Springs.Swish(new("swish_small_out")) * .3;

    /// <summary>Generates a sparkling sound of many small bells.</summary>
    public static Audio Sparkle(SoundName name)
    {
        int count = (int)(9 * name.Size);
        return Audio.Mix(Enumerable.Range(0, count).Select(i => (i * .06 + name.Random.Range(0, .025), Ring(i)))).Reverb(amount: .2);

        Audio Ring(int i)
        {
            int step = 5 + (int)(name.Random.Next() * 6);
            return Material.Metal.Hit(Pitch.FromPentatonicStep(step), hardness: .2, decayFactor: .35) * (.9 - .6 * i / count);
        }
    }

    public static Audio Harp(SoundName name) =>
        Audio.Sequence(11, interval: .045, i => PluckHarp(i - 4, seconds: .9) * (.5 + .04 * i)).Reverb(amount: .18, seconds: .4);

    /// <summary>Generates a harp glissando with small bells. The number in the sound's name determines the first note.</summary>
    public static Audio Rainbow(SoundName name)
    {
        int firstStep = name.Number % 5;
        var notes = Audio.Sequence(9, interval: .06, i =>
        {
            var bell = Material.Metal.Hit(Pitch.FromPentatonicStep(i + 2 + firstStep), hardness: .2, decayFactor: .4) * .16;
            return PluckHarp(i - 3 + firstStep, seconds: .8) * .6 + bell;
        });
        var air = Noise.Pink(.8, name.Random).BandPass(Exponential((0, 600), (.8, 2200)), resonance: 1.5) * FadeInOut(.4, .3) * .12;
        return (notes + air).Reverb(amount: .22, seconds: .4);
    }

    public static Audio Dream(SoundName name)
    {
        bool isEnding = name.HasAny("out", "off");
        int[] steps = [-3, -2, -1, 1, 2, 3, -1, 0, 1, 3, 4, 5];
        if (isEnding) Array.Reverse(steps);
        var harp = Audio.Sequence(steps.Length, interval: .07, i => PluckHarp(steps[i], seconds: 1) * .5);
        var breathPitch = isEnding ? Exponential((0, 520), (1.2, 260)) : Exponential((0, 260), (1.2, 520));
        var breath = Oscillator.Sine(1.2, breathPitch.WithVibrato(6, depth: .03)) * FadeInOut(.4, .5);
        return (harp + breath * .2).Reverb(amount: .35, seconds: .7);
    }

    /// <summary>Generates the sound of a growing plant: rising notes and a rising tone.</summary>
    public static Audio Grow(SoundName name)
    {
        int step = name.Number;
        var notes = PlayMelody(Material.Marimba, interval: .09, ring: .6, steps: [step, 1 + step, 2 + step, 4 + step]);
        var stemPitch = Exponential((0, 180), (.45, 430 + 40 * step)).WithVibrato(14, depth: .02);
        var stem = Oscillator.WarmSine(seconds: .45, stemPitch, overtones: .8) * FadeInOut(.06, .15) * .3;
        return notes + stem;
    }

    public static Audio Teleport(SoundName name)
    {
        var beam = Oscillator.Sine(.7, Exponential((0, 300), (.7, 1200)).WithVibrato(18, depth: .15)) * FadeInOut(.08, .3) * .5;
        return (beam + Sparkle(new("sparkle")) * .4).Reverb(amount: .25, seconds: .5);
    }

    /// <summary>Generates a melody that is played on tuned bars of a material.</summary>
    /// <param name="interval">Interval between two notes, in seconds.</param>
    /// <param name="ring">Multiplier of the notes' decay time.</param>
    /// <param name="steps">Steps of the pentatonic scale.</param>
    static Audio PlayMelody(Material bars, double interval, double ring, params int[] steps) => Audio.Sequence(steps.Length, interval,
        i => bars.Hit(Pitch.FromPentatonicStep(steps[i]), hardness: .45, ring) * (.75 + .25 * i / steps.Length));

    static Audio PluckHarp(int step, double seconds) => PluckedString.Harp.Pluck(Pitch.FromPentatonicStep(step), seconds);
}
