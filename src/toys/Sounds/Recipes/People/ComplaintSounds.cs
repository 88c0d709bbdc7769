using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the voices of characters that are sad, disgusted or need something.</summary>
static class ComplaintSounds
{
    public static Audio UhOh(SoundRequest request) => CharacterVoice.ForName(request).Say(
        new("@", Seconds: .16, StartPitch: 5, EndPitch: 5),
        Syllable.Pause(.09),
        new("ou", Seconds: .36, StartPitch: 1, EndPitch: -1));

    public static Audio NoNo(SoundRequest request) => CharacterVoice.ForName(request).Say(
        new("no", Seconds: .2, StartPitch: 4, EndPitch: 2),
        Syllable.Pause(.06),
        new("no", Seconds: .34, StartPitch: 2, EndPitch: -2));

    public static Audio Cry(SoundRequest request)
    {
        var voice = CharacterVoice.ForName(request) with { Breathiness = .2 };
        return voice.Say(
            new("hu", Seconds: .16, StartPitch: 5, EndPitch: 3, Loudness: .7),
            new("h", Seconds: .08, StartPitch: 0, EndPitch: 0, Loudness: .5),
            new("hu", Seconds: .16, StartPitch: 5, EndPitch: 2, Loudness: .7),
            new("h", Seconds: .1, StartPitch: 0, EndPitch: 0, Loudness: .5),
            new("wuAA", Seconds: .7, StartPitch: 6, EndPitch: 0));
    }

    public static Audio Sad(SoundRequest request) => CharacterVoice.ForName(request).Call("ou", seconds: .7, pitches: [3, 2, -3]);

    /// <summary>Generates an exclamation of disgust.</summary>
    public static Audio Yuck(SoundRequest request) =>
        CharacterVoice.ForName(request).Call("bluAe", seconds: .55, pitches: [0, 2, -4]) + (SplashSounds.Splat(request) * .3).Delayed(.4);

    /// <summary>Generates the urgent whimpering of a character who needs the toilet.</summary>
    public static Audio NeedsToPee(SoundRequest request) =>
        CharacterVoice.ForName(request).Say(
            new("u", Seconds: .1, StartPitch: 4, EndPitch: 7),
            new("u", Seconds: .1, StartPitch: 5, EndPitch: 8),
            new("u", Seconds: .1, StartPitch: 4, EndPitch: 7),
            new("uii", Seconds: .4, StartPitch: 6, EndPitch: 10));
}
