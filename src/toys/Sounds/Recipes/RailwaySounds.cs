using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of a steam train, its rails and its stations.</summary>
static class RailwaySounds
{
    /// <summary>Interval between two chuffs of the engine at normal speed, in seconds.</summary>
    const double Beat = .25;

    static readonly double[] accents = [1, .5, .75, .5];

    static Audio Chuff(SoundName name, double loudness)
    {
        double pitch = name.Random.Range(.93, 1.07) * (1 + .25 * loudness);
        return (Noise.Pink(.22, name.Random).BandPass(Exponential((0, 1150 * pitch), (.22, 620 * pitch)), 1.1) * Decay(.3,
            .022) * FadeInOut(0, .05)
            + Oscillator.WarmSine(.1, Exponential((0, 390), (.1, 300)), .5) * Decay(.12, .008) * .2) * loudness;
    }

    static Audio Steam(SoundName name, double seconds)
    {
        var steam = RecordedSound.CreateAudio(name, "steam", .8).LowPass(3600).Samples;
        return new Audio(steam[..Math.Min(steam.Length, Audio.ToSampleCount(seconds))]) * FadeInOut(.04, seconds * .6);
    }

    /// <summary>Generates the hiss of steam from a valve.</summary>
    public static Audio Hiss(SoundName name) => name.IsLoop
        ? Noise.Pink(2.25, name.Random).BandPass(((Curve)2100).WithVibrato(1.5, .06), 1.4).MakeLoop() : Steam(name, .7 * name.Size);

    /// <summary>Generates the sound of two axles that pass over a rail joint.</summary>
    static Audio Clack(double pitch) =>
        Material.Wood.Hit(pitch, .35, .35) + (Material.Wood.Hit(pitch * .84, .35, .35) * .8).Delayed(Beat / 2);

    static Audio Note(int step) => Material.Marimba.Hit(Pitch.FromPentatonicStep(step), .35, .5);

    /// <summary>
    /// Generates a loop of the running steam engine. Its chuffs vary slightly. Their pitch is high enough for the loop to be played slowly.
    /// </summary>
    public static Audio Running(SoundName name)
    {
        const int Chuffs = 16;
        var run = Audio.Sequence(Chuffs, Beat, i => Chuff(name, accents[i % 4] * name.Random.Range(.85, 1)))
            + (Clack(700) * .16).Delayed(2.5 * Beat) + (Clack(640) * .13).Delayed(10.5 * Beat) + Audio.Silence(Chuffs * Beat);
        return new(run.Samples[..Audio.ToSampleCount(Chuffs * Beat)]) { Loops = true };
    }

    /// <summary>Generates the hum of the rails under a fast train.</summary>
    public static Audio Singing(SoundName name) =>
        ((Oscillator.WarmSine(2.25, Oscillator.LoopPitch(392, 2), .6) + Oscillator.WarmSine(2.25, Oscillator.LoopPitch(587, 2), .4) * .6)
            * ((Curve).7).WithVibrato(4, .3)).MakeLoop();

    public static Audio Joints(SoundName name) => Audio.Sequence(3, 2 * Beat, i => Clack(560 + 30 * (i % 2)) * (1 - .2 * i));

    /// <summary>Generates the sound of a steam engine that is started or, for names with "off", lets off steam and stops.</summary>
    public static Audio Boiler(SoundName name) => name.Has("off")
        ? Chuff(name, .8) + Chuff(name, .55).Delayed(.28) + (Steam(name, .8) * .6).Delayed(.6)
        : Steam(name, .45) * .5 + Audio.Sequence(3, .15, i => Chuff(name, .7) + Note(2 * i - 2) * .3).Delayed(.35);

    /// <summary>
    /// Generates the sound of a lever in the train, with rising notes. The red lever, which stops the train, has falling notes and hissing
    /// brakes.
    /// </summary>
    public static Audio Lever(SoundName name)
    {
        var press = Material.Plastic.Hit(name.Random.Range(590, 650), .4);
        if (name.Has("red")) return press + Note(0) * .5 + (Note(-2) * .5).Delayed(.09) + (Steam(name, .55) * .4).Delayed(.08);
        return name.Has("out") ? press * .6 + Note(-2) * .25 : press + Note(0) * .5 + (Note(3) * .5).Delayed(.08);
    }

    /// <summary>
    /// Generates a loudspeaker announcement with a chime and babbled speech. In the brick yard, a man speaks and the notes of the chime
    /// rise.
    /// </summary>
    public static Audio Announcement(SoundName name)
    {
        bool isYard = name.Has("brick");
        int[] keys = isYard ? [72, 76, 79] : [79, 76, 72];
        string[] sounds = ["mwa", "nwe", "mwo", "ba", "di", "la"];
        var line = Enumerable.Range(0, 7).Select(i =>
            new Syllable(name.Random.Pick<string>(sounds), i is 2 or 6 ? .28 : .15, 3 - .6 * i, i == 2 ? 5 : 2 - .8 * i));
        var voice = (isYard ? SpeechVoice.Man with { Pitch = 150 } : SpeechVoice.Woman).Say([.. line]).BandPass(1100, .9);
        var bells = Audio.Sequence(3, .24, i => Material.Metal.Hit(Pitch.FromMidiKey(keys[i]), .25, .6));
        return (Loudness.Normalize(bells, -20) + Loudness.Normalize(voice, -21).Delayed(.95)).Reverb(.25, .5);
    }
}
