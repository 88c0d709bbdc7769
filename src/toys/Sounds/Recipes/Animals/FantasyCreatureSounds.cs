using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the voices of fantasy creatures.</summary>
static class FantasyCreatureSounds
{
    /// <summary>Generates the voice of a friendly ghost.</summary>
    public static Audio Ghost(SoundRequest request)
    {
        var ghost = new SpeechVoice { Pitch = 340, Age = 1.2, Breathiness = .25, Vibrato = .7 };
        return ghost.Call("huuiuu", seconds: 1.2, pitches: [-3, 4, 9, 10, 4, -4]).Reverb(amount: .35, seconds: .6);
    }

    /// <summary>Generates the speech of an alien. The number or colour in the sound's name sets the pitch.</summary>
    public static Audio Alien(SoundRequest request)
    {
        double pitch = 260 * Math.Pow(2, request.Name.LastNumber / 9.0);
        var alien = new SpeechVoice { Pitch = pitch, Age = 2.2, Vibrato = 1.2, Breathiness = .05 };
        double endPitch = request.Has("wrong") ? -5 : 9;
        return alien.Say(
            new("bwi", Seconds: .13, StartPitch: 0, EndPitch: 7),
            new("b@", Seconds: .1, StartPitch: 5, EndPitch: 3),
            new("wiu", Seconds: .25, StartPitch: 2, endPitch)).Reverb(amount: .2);
    }

    public static Audio Yeti(SoundRequest request)
    {
        var yeti = new SpeechVoice { Pitch = 160, Age = .6, Breathiness = .2, CutoffFrequency = 1700 };
        return yeti.Call("ugA", seconds: .32, pitches: [0, 1, 7]).FollowedBy(yeti.Call("ugA", seconds: .4, pitches: [0, 2, 9]), gap: .14)
            .Reverb(amount: .3, seconds: .5);
    }

    /// <summary>Generates the sound of a dragon: a breath in, followed by a burst of flame.</summary>
    public static Audio Dragon(SoundRequest request)
    {
        var breathIn = Noise.Pink(.35, request.Random).BandPass(Glide(500, 1500), resonance: 1.5) * FadeInOut(.25, .08) * .5;
        var flame = Noise.Pink(.9, request.Random).LowPass(Glide(3800, 700), resonance: .9) * FadeInOut(.03, .5);
        var crackle = Noise.Grains(seconds: .8, density: 30, request.Random,
            _ => Material.Wood.Hit(request.Random.Range(700, 1800), hardness: .5, decayFactor: .1) * .3);
        return breathIn + (flame + crackle).Delayed(.42);
    }
}
