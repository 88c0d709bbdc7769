using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of reptiles and frogs.</summary>
static class ReptileSounds
{
    public static Audio Frog(SoundRequest request)
    {
        var frog = new SpeechVoice { Pitch = 165, Age = 1, Roughness = .3, Tremolo = (42, .7), CutoffFrequency = 1800 };
        return frog.Say(
            new("rI", Seconds: .12, StartPitch: 0, EndPitch: 4),
            new("be", Seconds: .2, StartPitch: 5, EndPitch: 1));
    }

    /// <summary>Generates the sound of a crocodile: two snaps of the jaws and a growl.</summary>
    public static Audio Crocodile(SoundRequest request)
    {
        var firstSnap = Material.Wood.Hit(430, hardness: .8) * .7;
        var secondSnap = Material.Wood.Hit(360, hardness: .8) * .8;
        var throat = new SpeechVoice { Pitch = 95, Age = 0, Roughness = .5, Breathiness = .1, CutoffFrequency = 1200, Tremolo = (30, .5) };
        var growl = AnimalCall.Create(request, throat, "rO", seconds: .5, pitches: [0, 3, -2]) * .7;
        return firstSnap + secondSnap.Delayed(.16) + growl.Delayed(.3);
    }

    /// <summary>Generates the sound of a snake: three hisses and a rattling tail.</summary>
    public static Audio Snake(SoundRequest request)
    {
        var hisses = Hiss(.12).FollowedBy(Hiss(.12), gap: .04).FollowedBy(Hiss(.6), gap: .04);
        var rattle = Audio.Sequence(11, interval: .045, i => Material.Wood.Hit(2300, hardness: .7, decayFactor: .06) * (.15 + .05 * i));
        return hisses + rattle.Delayed(.5);

        Audio Hiss(double seconds) =>
            Noise.Pink(seconds, request.Random).BandPass(3300, resonance: 1.5).LowPass(5000) * FadeInOut(seconds * .3, seconds * .5);
    }

    /// <summary>
    /// Generates the sound of a chameleon: its tongue shoots out and back, and a few notes accompany its change of colour.
    /// </summary>
    public static Audio Chameleon(SoundRequest request)
    {
        var tongueOut = TapSounds.Pop(seconds: .05, startPitch: 500, endPitch: 1500);
        var tongueBack = TapSounds.Pop(seconds: .06, startPitch: 1300, endPitch: 420) * .8;
        var colours = Audio.Sequence(4, interval: .05,
            i => Material.Metal.Hit(Pitch.FromPentatonicStep(4 + i), hardness: .2, decayFactor: .25)) * .25;
        return tongueOut + tongueBack.Delayed(.13) + colours.Delayed(.3);
    }
}
