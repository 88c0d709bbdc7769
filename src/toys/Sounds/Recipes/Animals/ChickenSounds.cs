using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of chickens.</summary>
static class ChickenSounds
{
    public static Audio Chicken(SoundRequest request)
    {
        var hen = new SpeechVoice { Pitch = 430, Age = 2, Roughness = .15, CutoffFrequency = 2400, Breathiness = .1 };
        double pitchShift = AnimalMood.Find(request).PitchShift;
        return hen.Say(
            new("b@", Seconds: .09, StartPitch: -2, EndPitch: 1),
            Syllable.Pause(.07),
            new("b@", Seconds: .09, StartPitch: -2, EndPitch: 1, Loudness: .8),
            Syllable.Pause(.06),
            new("b@", Seconds: .08, StartPitch: -1, EndPitch: 2, Loudness: .8),
            new("gAA", Seconds: .28, StartPitch: 3 + pitchShift, EndPitch: 8 + pitchShift));
    }

    /// <summary>Generates a loop of several hens clucking.</summary>
    public static Audio HenYard(SoundRequest request)
    {
        var hens = Audio.Sequence(6, interval: .8, _ => Cluck().Delayed(request.Random.Range(0, .3)));
        return (hens + Audio.Silence(5.2)).MakeLoop(fadeSeconds: .05);

        Audio Cluck()
        {
            double pitch = request.Random.Range(360, 480);
            var hen = new SpeechVoice { Pitch = pitch, Age = 2, Roughness = .15, CutoffFrequency = 2200, Breathiness = .1 };
            int count = 2 + (int)(request.Random.Next() * 3);
            return Audio.Sequence(count, interval: .17, i => hen.Say(new Syllable("b@", Seconds: .09, StartPitch: -2, EndPitch: i % 2)))
                * request.Random.Range(.4, 1);
        }
    }

    public static Audio Rooster(SoundRequest request)
    {
        var rooster = new SpeechVoice { Pitch = 520, Age = 2.2, CutoffFrequency = 2600, Roughness = .08, Breathiness = .08 };
        return rooster.Say(
            new("ko", Seconds: .14, StartPitch: 0, EndPitch: 2),
            new("k@", Seconds: .1, StartPitch: 3, EndPitch: 3),
            new("du", Seconds: .16, StartPitch: 5, EndPitch: 7),
            new("dl@", Seconds: .14, StartPitch: 5, EndPitch: 4),
            new("duuu", Seconds: .9, StartPitch: 8, EndPitch: 1));
    }

    /// <summary>Generates the sound of a chick: three peeps.</summary>
    public static Audio Chick(SoundRequest request)
    {
        const double PeepSeconds = .09;
        var pitch = Exponential((0, 2300), (.03, 3100), (PeepSeconds, 2500));
        var peep = Oscillator.WarmSine(PeepSeconds, pitch, overtones: .25) * FadeInOut(.01, .04);
        return Audio.Sequence(3, interval: .19, i => peep * (1 - .15 * i));
    }
}
