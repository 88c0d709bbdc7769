using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of large animals of the savannah.</summary>
static class SavannahAnimalSounds
{
    public static Audio Lion(SoundRequest request) => RecordedSound.CreateAudio(request, "lion", request.HasAny("cub", "baby") ? 1.6 : 1);

    /// <summary>Generates the sound of a giraffe tearing off leaves and chewing.</summary>
    public static Audio Giraffe(SoundRequest request)
    {
        var leaves = RustleSounds.Rustle(new("leaves", request.Take)) * .8;
        var chewing = EatingSounds.Munch(new("munch", request.Take)) * .7;
        var giraffe = new SpeechVoice { Pitch = 180, Age = .8 };
        var hum = giraffe.Call("mm", seconds: .4, pitches: [0, 2, -1]) * .5;
        return leaves + chewing.Delayed(.4) + hum.Delayed(.95);
    }

    public static Audio Elephant(SoundRequest request)
    {
        if (request.Has("snoring")) return SleepSounds.Snore(request);
        var elephant = new SpeechVoice { Pitch = 330, Age = .7, Roughness = .2, CutoffFrequency = 2600, Breathiness = .12, Vibrato = .5 };
        var trumpeting = AnimalCall.Create(request, elephant, "puuAA", seconds: .85, pitches: [-4, 4, 7, 5, 2]);
        var air = Noise.Pink(.7, request.Random).BandPass(900, resonance: 1.5) * FadeInOut(.1, .3) * .12;
        return trumpeting + air;
    }

    /// <summary>Generates the sound of a hippo or rhino: three deep grunts.</summary>
    public static Audio Hippo(SoundRequest request)
    {
        var belly = new SpeechVoice { Pitch = 105, Age = .2, Roughness = .35, Breathiness = .2, CutoffFrequency = 1100 };
        var (pitchShift, stretch) = AnimalMood.Find(request);
        return belly.Say(
            new("ho", Seconds: .2 * stretch, StartPitch: 2, EndPitch: 5 + pitchShift),
            Syllable.Pause(.08),
            new("ho", Seconds: .17 * stretch, StartPitch: 1, EndPitch: 3 + pitchShift, Loudness: .9),
            Syllable.Pause(.07),
            new("ho", Seconds: .15 * stretch, StartPitch: 0, EndPitch: 1 + pitchShift, Loudness: .75));
    }
}
