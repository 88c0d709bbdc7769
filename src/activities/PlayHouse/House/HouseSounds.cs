using Toybox.Synth;
using Toybox.Toys.Sounds;
using static Toybox.Synth.Curve;

namespace Mobbi.PlayHouse;

/// <summary>Sounds and voices of the play house.</summary>
static class HouseSounds
{
    public static readonly SoundBook Book = new("house")
    {
        Recipes =
        [
            new("bang", Loudness: -25, Bang),
            new("deflate", Loudness: -28, Deflate),
            new("oven+hum", Loudness: -36, Hum),
            new("blip", Loudness: -31, Blip),
            new("urgent+knock", Loudness: -25, static name => Knocks(name, count: 6, interval: .11)),
            new("knock+door", Loudness: -26, static name => Knocks(name, count: 3, interval: .22)),
        ],
        Tunes =
        {
            ["home"] = HouseScores.Home,
            ["goodnight"] = HouseScores.GoodNight,
            ["cradle"] = HouseScores.Cradle,
            ["drowsy"] = HouseScores.Drowsy,
            ["strumming"] = HouseScores.Strumming,
            ["scrub"] = HouseScores.Scrub,
            ["boogie"] = HouseScores.Boogie,
        },
    };

    public static SoundClip GetClip(string id) => Book.GetClip(id);

    /// <summary>Returns the clips with all variations of a sound. Callers usually play a random one.</summary>
    public static SoundClip[] GetClipVariants(string id)
    {
        string name = Book.Install()[id];
        int variantCount = Sound.Library.GetTraits(name).VariantCount;
        return [.. Enumerable.Range(0, variantCount).Select(variant => Sound.Library.Find(name, variant))];
    }

    /// <summary>Returns the clips with all variations of a line in a character's voice.</summary>
    /// <param name="line">Name of the line.</param>
    public static SoundClip[] GetVoiceClips(Appearance appearance, string line) =>
        GetClipVariants(Voice.ForAppearance(appearance).GetSoundName(line));

    /// <summary>
    /// Synthesises clips in the background, one after the other, so that their durations can be read without a delay. Call this when the
    /// camera has come to rest in the room, because garbage collections during the synthesis would make a swipe stutter.
    /// </summary>
    public static void Preload(params SoundClip[] clips)
    {
        BackgroundWork.Run(SynthesiseAll);

        // Reading the length of a clip synthesises it, unless the length is already known.
        double SynthesiseAll() => clips.Sum(static clip => clip.Seconds);
    }

    static Audio Bang(SoundName name)
    {
        var burst = Noise.Pink(.14, name.Random).BandPass(900, resonance: .7) * Decay(.1, attackSeconds: .001);
        var thump = Oscillator.Sine(.12, Exponential((0, 520), (.12, 170))) * Decay(.12, attackSeconds: .002);
        return burst + thump;
    }

    static Audio Deflate(SoundName name)
    {
        var pitch = Exponential((0, 170), (.9, 330), (1.3, 620)).WithVibrato(19, depth: .12);
        var flutter = Oscillator.Saw(1.3, pitch).LowPass(1700);
        var air = Noise.Pink(1.3, name.Random).BandPass(1800) * .4;
        return (flutter + air) * FadeInOut(.03, .3);
    }

    static Audio Hum(SoundName name)
    {
        var tone = Oscillator.WarmSine(seconds: 2.1, 220, overtones: .8) * .5;
        var air = Noise.Pink(2.1, name.Random).BandPass(520, resonance: 1.2);
        return (tone + air).MakeLoop(fadeSeconds: .1);
    }

    static Audio Blip(SoundName name)
    {
        double startPitch = 620 + 60 * name.Take;
        return Oscillator.Sine(.08, Exponential((0, startPitch), (.08, 1350))) * Decay(.08, attackSeconds: .003);
    }

    static Audio Knocks(SoundName name, int count, double interval) =>
        Audio.Sequence(count, interval, _ => Material.Wood.Hit(name.Random.Range(310, 350), hardness: .5, decayFactor: .5));

    /// <summary>Returns the duration of a clip in seconds, or 0 for null.</summary>
    public static float Duration(this SoundClip? clip) => (float)(clip?.Seconds ?? 0);
}
