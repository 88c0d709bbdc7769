using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises short exclamations of joy, fright and effort.</summary>
static class ExclamationSounds
{
    /// <summary>Generates a long whoop of joy, as on a ride.</summary>
    public static Audio Whee(SoundRequest request) =>
        CharacterVoice.ForName(request).Call("wiii", seconds: .95, pitches: [4, 11, 12, 8, 4]);

    public static Audio Woo(SoundRequest request) => CharacterVoice.ForName(request).Call("wuoo", seconds: .75, pitches: [0, 7, 5, 1]);

    public static Audio Wow(SoundRequest request) => CharacterVoice.ForName(request).Call("waau", seconds: .65, pitches: [0, 6, 8, 1]);

    public static Audio Yum(SoundRequest request) => CharacterVoice.ForName(request).Say(
        new("yam", Seconds: .24, StartPitch: 2, EndPitch: 5),
        new("yam", Seconds: .34, StartPitch: 4, EndPitch: 0));

    /// <summary>Generates the gasp of a surprised character.</summary>
    public static Audio Gasp(SoundRequest request)
    {
        var breathyVoice = CharacterVoice.ForName(request) with { Breathiness = .9 };
        var voice = breathyVoice.Say(new Syllable("h@a", Seconds: .26, StartPitch: 6, EndPitch: 12, Loudness: .5));
        var air = Noise.Pink(.24, request.Random).BandPass(Glide(900, 1900), resonance: 1.4) * FadeInOut(.1, .05) * .25;
        return voice + air;
    }

    public static Audio Startled(SoundRequest request) =>
        CharacterVoice.ForName(request).Call("wAa", seconds: .38, pitches: [4, 12, 10, 6]);

    public static Audio FreakOut(SoundRequest request) =>
        CharacterVoice.ForName(request).Say(
            new("wa", Seconds: .15, StartPitch: 6, EndPitch: 9),
            new("wa", Seconds: .15, StartPitch: 9, EndPitch: 6),
            new("wa", Seconds: .15, StartPitch: 7, EndPitch: 10),
            new("wAAa", Seconds: .4, StartPitch: 10, EndPitch: 4));

    /// <summary>Generates a playful scream, as on a roller coaster.</summary>
    public static Audio Scream(SoundRequest request) =>
        CharacterVoice.ForName(request).Call("aaa", seconds: .9, pitches: [8, 13, 12, 11, 7]);

    public static Audio Effort(SoundRequest request) => CharacterVoice.ForName(request).Say(
        new("hmm", Seconds: .16, StartPitch: 0, EndPitch: 3, Loudness: .8),
        new("n@", Seconds: .24, StartPitch: 4, EndPitch: 1));

    public static Audio Impact(SoundRequest request) =>
        CharacterVoice.ForName(request).Say(new Syllable("uh", Seconds: .16, StartPitch: 4, EndPitch: -2))
            + CollisionSounds.Land(request) * .4;

    public static Audio Relief(SoundRequest request) =>
        (CharacterVoice.ForName(request) with { Breathiness = .3 }).Call("ha@", seconds: .85, pitches: [4, 2, -2, -6]);
}
