using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the voices of polar animals.</summary>
static class PolarAnimalSounds
{
    public static Audio Penguin(SoundRequest request)
    {
        var penguin = new SpeechVoice { Pitch = 300, Age = 1.8, Roughness = .35, CutoffFrequency = 2200, Tremolo = (22, .3) };
        var answering = new SpeechVoice { Pitch = 310, Age = 1.8, Roughness = .35, Tremolo = (22, .3) };
        return AnimalCall.Create(request, penguin, "AA", seconds: .22, pitches: [0, 5, 1])
            .FollowedBy(AnimalCall.Create(request, answering, "Ae", seconds: .26, pitches: [2, 6, 0]), gap: .06);
    }

    public static Audio Seal(SoundRequest request)
    {
        var seal = new SpeechVoice { Pitch = 270, Age = 1.2, Roughness = .45, CutoffFrequency = 2600, Breathiness = .15 };
        return Audio.Sequence(3, interval: .26, i => seal.Call("AR", seconds: .15, pitches: [3, 5, -1]) * (1 - .1 * i));
    }

    public static Audio Walrus(SoundRequest request)
    {
        var walrus = new SpeechVoice { Pitch = 125, Age = .2, Roughness = .6, Breathiness = .2, CutoffFrequency = 1700 };
        return Audio.Sequence(4, interval: .2, i => walrus.Call("goR", seconds: .13, pitches: [0, -3]) * (1 - .12 * i));
    }
}
