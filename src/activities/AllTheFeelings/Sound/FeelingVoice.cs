using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.FeelingGood;

/// <summary>Synthesises the wordless voice of each feeling, such as a giggle or a sigh.</summary>
static class FeelingVoice
{
    static readonly SpeechVoice child = SpeechVoice.Child with { Pitch = 300 };

    /// <summary>Generates the wordless voice of a feeling. The first number in the sound's name selects the feeling.</summary>
    public static Audio Speak(SoundRequest request) => (FeelingNumber)request.Name.Numbers.FirstOrDefault() switch
    {
        FeelingNumber.Happy => Squeal(),
        FeelingNumber.Sad => Sigh(),
        FeelingNumber.Laughing => Giggle(),
        FeelingNumber.Angry => GrowlAndStamp(),
        FeelingNumber.Surprised => GaspAndExclaim(),
        FeelingNumber.InLove => SingTwoNotes(),
        FeelingNumber.Scared => ChatterWithTeeth(),
        FeelingNumber.Sleeping => Snore(),
        FeelingNumber.Tearful => Sob(),
        FeelingNumber.Cool => SayYeah(),
        FeelingNumber.Sick => Groan(),
        FeelingNumber.Thoughtful => HumWithClosedLips(),
        FeelingNumber.Hungry => SmackLips(),
        _ => Exclaim(),
    };

    static Audio Squeal() => child.Call("yAei", seconds: .65, pitches: [2, 9, 10, 7]);

    static Audio Exclaim() => child.Call("waau", seconds: .65, pitches: [0, 6, 8, 1]);

    static Audio Sigh()
    {
        var voice = child with { Breathiness = .22 };
        return voice.Call("ooou", seconds: 1.1, pitches: [3, 2, -2, -6]);
    }

    static Audio Giggle()
    {
        // Six syllables that get lower and softer, with a breath after each.
        var syllables = Enumerable.Range(0, 6).SelectMany(static i => new[]
            {
                Glide("hi", seconds: .11, from: 10 - i, to: 8 - i, loudness: 1 - .06 * i),
                Glide("h.", seconds: .07, from: 0, to: 0, loudness: .3),
            });
        return child.Say([.. syllables]);
    }

    static Audio GrowlAndStamp()
    {
        var voice = child with { Pitch = 225, Roughness = .35, CutoffFrequency = 2400 };
        var growl = voice.Say(Glide("grr", seconds: .3, from: -3, to: -2), Glide("rAA", seconds: .42, from: 3, to: -4));
        var stamp = Material.Skin.Hit(150, hardness: .6) * .6;
        return growl + stamp.Delayed(.66);
    }

    static Audio GaspAndExclaim()
    {
        var voice = child with { Breathiness = .8 };
        var gasp = voice.Say(Glide("h@", seconds: .2, from: 4, to: 9, loudness: .5));
        return gasp.FollowedBy(child.Call("ouo", seconds: .5, pitches: [5, 13, 12]));
    }

    static Audio SingTwoNotes()
    {
        var voice = child with { Vibrato = .3 };
        return voice.Say(Glide("laa", seconds: .42, from: 4, to: 4), Glide("laaa", seconds: .7, from: 9, to: 8.8));
    }

    static Audio ChatterWithTeeth()
    {
        var voice = child with { Breathiness = .3, Tremolo = (13, .8) };
        return voice.Call("uuuii", seconds: 1, pitches: [7, 9, 8, 10]);
    }

    // Generates the sound of a snore: a breath in, and a breath out with a whistle.
    static Audio Snore()
    {
        var voice = child with { Breathiness = .5 };
        var breath = voice.Say(Glide("hhr@", seconds: .6, from: -6, to: -3, loudness: .6));
        var whistle = Oscillator.Sine(.6, Curve.Exponential((0, 900), (.6, 560))) * Curve.FadeInOut(.15, .3) * .3;
        return breath.FollowedBy(whistle, gap: .1);
    }

    static Audio Sob()
    {
        var voice = child with { Breathiness = .2 };
        return voice.Say(
            Glide("hu", seconds: .16, from: 5, to: 3, loudness: .7), Glide("h", seconds: .08, from: 0, to: 0, loudness: .5),
            Glide("hu", seconds: .16, from: 5, to: 2, loudness: .7), Glide("h", seconds: .1, from: 0, to: 0, loudness: .5),
            Glide("wuAA", seconds: .7, from: 6, to: 0));
    }

    static Audio SayYeah()
    {
        var voice = child with { Pitch = 240 };
        return voice.Call("ie@", seconds: .75, pitches: [3, 1, -2, -3]);
    }

    static Audio Groan()
    {
        var voice = child with { Pitch = 250, Breathiness = .2 };
        return voice.Say(Glide("b@", seconds: .2, from: -1, to: -2), Glide("lu@", seconds: .6, from: -2, to: -7));
    }

    static Audio HumWithClosedLips()
    {
        var voice = child with { FormantScale = .7 };
        return voice.Say(Glide("hm", seconds: .2, from: 0, to: 0, loudness: .8), Glide("muuu", seconds: .55, from: 1, to: 6, loudness: .8));
    }

    static Audio SmackLips() => child.Say(
        Glide("yam", seconds: .22, from: 2, to: 5),
        Glide("yam", seconds: .22, from: 4, to: 2),
        Glide("yaam", seconds: .42, from: 6, to: 1));

    /// <summary>Creates a syllable with a pitch glide.</summary>
    /// <param name="from">Initial pitch, in semitones above the pitch of the voice.</param>
    /// <param name="to">Final pitch, in semitones above the pitch of the voice.</param>
    static Syllable Glide(string sounds, double seconds, double from, double to, double loudness = 1) =>
        new(sounds, seconds, StartPitch: from, EndPitch: to, loudness);
}
