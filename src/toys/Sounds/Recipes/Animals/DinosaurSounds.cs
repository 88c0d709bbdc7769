using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the voices of dinosaurs.</summary>
static class DinosaurSounds
{
    /// <summary>Generates the sound of a dinosaur: two heavy footsteps and a roar.</summary>
    public static Audio Dinosaur(SoundRequest request)
    {
        var firstStep = Material.Skin.Hit(260, hardness: .6, decayFactor: .8);
        var secondStep = Material.Skin.Hit(240, hardness: .6, decayFactor: .8) * .9;
        var lion = RecordedSound.CreateAudio(request, "lion", request.HasAny("baby", "little") ? 1.5 : .9);
        var throat = new SpeechVoice { Pitch = 420, Age = 1.4, Roughness = .5, Breathiness = .3, CutoffFrequency = 2600 };
        var scream = throat.Call("iAAe", seconds: .8, pitches: [0, 7, 5, -6]) * .5;
        return firstStep + secondStep.Delayed(.28) + (lion + scream).Delayed(.52);
    }

    /// <summary>Generates the call of a long-necked dinosaur, similar to a deep horn.</summary>
    public static Audio Longneck(SoundRequest request)
    {
        var neck = new SpeechVoice { Pitch = 210, Age = .3, Breathiness = .1, CutoffFrequency = 1500 };
        return neck.Call("uuou", seconds: .7, pitches: [-3, 4, 4, 4]).FollowedBy(neck.Call("ouuu", seconds: .7, pitches: [9, 9, 7, 0]))
            .Reverb(amount: .2);
    }

    public static Audio Pterosaur(SoundRequest request)
    {
        var pterosaur = new SpeechVoice { Pitch = 700, Age = 1.8, Roughness = .4, CutoffFrequency = 3400, Breathiness = .3 };
        var wings = FlockSounds.Wings(new("wings")) * .6;
        var scream = pterosaur.Call("iiiA", seconds: .6, pitches: [4, 7, 8, -2]);
        return wings + scream.Delayed(.3);
    }
}
