using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the calls of ducks, geese and turkeys.</summary>
static class PoultrySounds
{
    public static Audio Duck(SoundRequest request)
    {
        double pitch = AnimalCall.IsYoung(request) ? 420 : 235;
        var duck = new SpeechVoice { Pitch = pitch, Age = 1.6, Roughness = .45, CutoffFrequency = 3200, Vibrato = 0, Breathiness = .12 };
        if (AnimalMood.IsSad(request)) return duck.Call("gAAo", seconds: .55, pitches: [2, 1, -7]);
        double pitchShift = AnimalMood.Find(request).PitchShift;
        return duck.Say(
            new("gAA", Seconds: .15, StartPitch: 3 + pitchShift, EndPitch: -1),
            Syllable.Pause(.05),
            new("gAA", Seconds: .13, StartPitch: 2 + pitchShift, EndPitch: -2, Loudness: .8),
            Syllable.Pause(.04),
            new("gAA", Seconds: .11, StartPitch: 1 + pitchShift, EndPitch: -3, Loudness: .6));
    }

    /// <summary>Generates the sound of a goose: two honks, each breaking to a higher note.</summary>
    public static Audio Goose(SoundRequest request)
    {
        var goose = new SpeechVoice { Pitch = 330, Age = 1.2, Roughness = .15, CutoffFrequency = 3000 };
        return goose.Call("hoA", seconds: .3, pitches: [-4, -3, 5, 4])
            .FollowedBy(goose.Call("hoA", seconds: .34, pitches: [-4, -3, 6, 3]), gap: .16);
    }

    /// <summary>Generates the gobble of a turkey.</summary>
    public static Audio Turkey(SoundRequest request)
    {
        var turkey = new SpeechVoice { Pitch = 420, Age = 1.7, Roughness = .2, CutoffFrequency = 2600, Tremolo = (13, .95) };
        return turkey.Call("gobo@lo", seconds: .8, pitches: [3, 5, 4, 2, -1, -5]);
    }
}
