using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of jungle animals.</summary>
static class JungleAnimalSounds
{
    public static Audio Tiger(SoundRequest request) => AnimalCall.FromRecording(request, "growl", request.Has("jaguar") ? 1.15 : 1);

    public static Audio Monkey(SoundRequest request) => AnimalCall.FromRecording(request, "monkey");

    /// <summary>Generates the sound of a gorilla beating its chest, followed by a hoot.</summary>
    public static Audio Gorilla(SoundRequest request)
    {
        var chest = Audio.Sequence(7, interval: .085,
            i => Material.Skin.Hit(i % 2 == 0 ? 300 : 340, hardness: .4, decayFactor: .5) * (.5 + .07 * i));
        var gorilla = new SpeechVoice { Pitch = 190, Age = .6, Breathiness = .2 };
        return chest.FollowedBy(gorilla.Call("hu", seconds: .3, pitches: [0, 4, 1]), gap: .05);
    }

    public static Audio Sloth(SoundRequest request)
    {
        var sloth = new SpeechVoice { Pitch = 300, Age = 1.4, Breathiness = .25 };
        return AnimalCall.Create(request, sloth, "a@", seconds: 1.3, pitches: [7, 6, 3, -2, -8]);
    }
}
