using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the calls of large forest animals.</summary>
static class ForestAnimalSounds
{
    public static Audio Fox(SoundRequest request)
    {
        var fox = new SpeechVoice { Pitch = 470, Age = 1.9, Roughness = .12, Breathiness = .1, CutoffFrequency = 2400 };
        double pitchShift = AnimalMood.Find(request).PitchShift;
        return fox.Say(
            new("yI", Seconds: .1, StartPitch: 2, EndPitch: 8 + pitchShift),
            Syllable.Pause(.06),
            new("yI", Seconds: .09, StartPitch: 3, EndPitch: 9 + pitchShift, Loudness: .85),
            Syllable.Pause(.05),
            new("yAo", Seconds: .2, StartPitch: 5, EndPitch: 1 + pitchShift, Loudness: .8));
    }

    public static Audio Deer(SoundRequest request)
    {
        var deer = new SpeechVoice { Pitch = request.Has("fawn") ? 520 : 390, Age = 1.6, Breathiness = .15, CutoffFrequency = 2400 };
        var firstHoof = Material.Wood.Hit(420, hardness: .4, decayFactor: .4) * .25;
        var secondHoof = Material.Wood.Hit(380, hardness: .4, decayFactor: .4) * .25;
        return deer.Call("nA", seconds: .14, pitches: [5, 1]).FollowedBy(firstHoof, gap: .12).FollowedBy(secondHoof, gap: .04);
    }

    /// <summary>Generates the long, deep call of a moose.</summary>
    public static Audio Moose(SoundRequest request)
    {
        var moose = new SpeechVoice { Pitch = 170, Age = .5, Roughness = .15, Breathiness = .1, CutoffFrequency = 2200 };
        return moose.Call("uoAAou", seconds: 1.3, pitches: [-5, 0, 7, 8, 2, -6]);
    }

    public static Audio Raccoon(SoundRequest request)
    {
        var raccoon = new SpeechVoice { Pitch = 430, Age = 2.1, Breathiness = .1, Tremolo = (15, .95), CutoffFrequency = 2500 };
        return raccoon.Call("RRIi", seconds: .75, pitches: [0, 2, 5, 9]);
    }
}
