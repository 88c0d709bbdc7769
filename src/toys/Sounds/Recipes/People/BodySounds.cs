using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises bodily sounds, such as a sneeze.</summary>
static class BodySounds
{
    public static Audio Sneeze(SoundRequest request) =>
        CharacterVoice.ForName(request).Say(
            new("ha", Seconds: .22, StartPitch: 2, EndPitch: 5, Loudness: .6),
            new("ha", Seconds: .24, StartPitch: 5, EndPitch: 9, Loudness: .8),
            new("tSuu", Seconds: .36, StartPitch: 8, EndPitch: 0));

    public static Audio Cough(SoundRequest request)
    {
        var voice = CharacterVoice.ForName(request) with { Breathiness = .6 };
        return voice.Say(
            new("k@h", Seconds: .16, StartPitch: 0, EndPitch: -3),
            Syllable.Pause(.1),
            new("k@h", Seconds: .18, StartPitch: 1, EndPitch: -4, Loudness: .9));
    }

    public static Audio Sniff(SoundRequest request)
    {
        var frequency = Glide(1000, 1700);
        return Audio.Sequence(3, interval: .2,
            _ => Noise.Pink(.14, request.Random).BandPass(frequency, resonance: 1.5) * FadeInOut(.05, .03));
    }

    public static Audio Burp(SoundRequest request)
    {
        var belly = new SpeechVoice { Pitch = 95, Age = 1.6, Roughness = .4, Tremolo = (31, .4), CutoffFrequency = 1500 };
        return belly.Call("boa", seconds: .38, pitches: [0, 3, -2]);
    }

    public static Audio Kiss(SoundRequest request)
    {
        const double LipsSeconds = .13;
        var lipsPitch = Exponential((0, 1300), (.09, 2100), (LipsSeconds, 2600)).WithVibrato(55, depth: .04);
        var lips = Oscillator.Sine(LipsSeconds, lipsPitch) * FadeInOut(.05, .02) * .4;
        var pop = TapSounds.Pop(seconds: .04, startPitch: 700, endPitch: 1900);
        var breath = Noise.Pink(.03, request.Random).BandPass(2800, resonance: 1.2) * Decay(.03);
        return lips + (pop + breath).Delayed(.12);
    }

    /// <summary>Generates the sound of a whoopee cushion.</summary>
    public static Audio Fart(SoundRequest request)
    {
        double seconds = request.Random.Range(.28, .5) * request.Size;
        double basePitch = request.Random.Range(88, 125);
        var glide = Exponential((0, basePitch * 1.15), (seconds * .6, basePitch * .85), (seconds, basePitch * 1.3));
        var pitch = glide.WithVibrato(13, depth: .12).WithVibrato(31, depth: .07);
        var bandFrequency = Exponential((0, 620), (seconds, 420));
        return Oscillator.Saw(seconds, pitch).BandPass(bandFrequency, resonance: 1.1).Saturate(1.6) * FadeInOut(.012, .09);
    }
}
