using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of horses and their relatives.</summary>
static class HorseSounds
{
    public static Audio Horse(SoundRequest request) =>
        AnimalCall.FromRecording(request, "horse", request.Has("pony") ? 1.15 : 1).LowPass(1900);

    /// <summary>Generates the snort of a horse, with fluttering lips.</summary>
    public static Audio HorseSnort(SoundRequest request)
    {
        var lips = FadeInOut(.04, .35).WithVibrato(24, depth: .9);
        return Noise.Pink(.6, request.Random).BandPass(Exponential((0, 1300), (.6, 700)), resonance: .9) * lips;
    }

    /// <summary>Generates the bray of a donkey: two hee-haws, each a high breath in and a low breath out.</summary>
    public static Audio Donkey(SoundRequest request)
    {
        var donkey = new SpeechVoice { Pitch = 300, Age = 1, Roughness = .4, CutoffFrequency = 3000, Breathiness = .25 };
        var breathIn = donkey.Call("hii", seconds: .34, pitches: [9, 12, 11]);
        var breathOut = donkey.Call("hAAo", seconds: .36, pitches: [-4, -2, -6]);
        return Audio.Sequence(2, interval: .78, _ => breathIn.FollowedBy(breathOut, gap: .04));
    }

    /// <summary>Generates the bark of a zebra: five short syllables.</summary>
    public static Audio Zebra(SoundRequest request)
    {
        var zebra = new SpeechVoice { Pitch = 430, Age = 1.4, Roughness = .2, CutoffFrequency = 2800, Breathiness = .15 };
        var breathIn = zebra.Call("kwA", seconds: .13, pitches: [0, 8]);
        var breathOut = zebra.Call("hA", seconds: .1, pitches: [5, -1]);
        return Audio.Mix([(0, breathIn), (.16, breathOut), (.42, breathIn), (.57, breathOut), (.7, breathOut)]);
    }

    public static Audio Unicorn(SoundRequest request) =>
        MagicSounds.Sparkle(new("sparkle", request.Take)) + (Horse(request) * .6).Delayed(.45);
}
