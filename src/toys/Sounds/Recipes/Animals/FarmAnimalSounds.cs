using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of cows, sheep, goats, pigs and llamas.</summary>
static class FarmAnimalSounds
{
    public static Audio Cow(SoundRequest request) => AnimalCall.FromRecording(request, "cow");

    /// <summary>Returns a recorded bleat of a sheep, with the shrill high frequencies filtered out.</summary>
    public static Audio Sheep(SoundRequest request) => AnimalCall.FromRecording(request, "sheep").LowPass(1900);

    public static Audio Goat(SoundRequest request)
    {
        var goat = new SpeechVoice { Pitch = 360, Age = 1.5, Tremolo = (12, .6), Roughness = .15 };
        return AnimalCall.Create(request, goat, "meAe", seconds: .65, pitches: [2, 3, 1, -2]);
    }

    /// <summary>Generates the sound of a pig: two nasal grunts.</summary>
    public static Audio Pig(SoundRequest request)
    {
        double pitch = AnimalCall.IsYoung(request) ? 150 : 95;
        var nose = new SpeechVoice { Pitch = pitch, Age = 1, Breathiness = .5, Roughness = .5, CutoffFrequency = 1400 };
        var (pitchShift, stretch) = AnimalMood.Find(request);
        return nose.Say(
            new("oI", Seconds: .15 * stretch, StartPitch: 0, EndPitch: 6 + pitchShift),
            new(".", Seconds: .05, StartPitch: 0, EndPitch: 0),
            new("oI", Seconds: .2 * stretch, StartPitch: -1, EndPitch: 5 + pitchShift, Loudness: .9));
    }

    public static Audio Llama(SoundRequest request)
    {
        // A hum through the nose, with a rising pitch like a question.
        var llama = new SpeechVoice { Pitch = 300, Age = 1.3, Tremolo = (7, .25), Breathiness = .05, CutoffFrequency = 1500 };
        return AnimalCall.Create(request, llama, "mIIm", seconds: .62, pitches: [0, -1, 3, 7]);
    }
}
