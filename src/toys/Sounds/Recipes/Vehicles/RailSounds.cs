using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of a train on its rails.</summary>
static class RailSounds
{
    /// <summary>Generates the singing of the rails under a fast train.</summary>
    public static Audio Singing(SoundRequest request)
    {
        var lowRail = Oscillator.WarmSine(SoundLoop.UncutSeconds, SoundLoop.RoundPitch(392), overtones: .6);
        var highRail = Oscillator.WarmSine(SoundLoop.UncutSeconds, SoundLoop.RoundPitch(587), overtones: .4) * .6;
        return ((lowRail + highRail) * Curve.Constant(.7).WithVibrato(4, depth: .3)).MakeLoop();
    }

    public static Audio Joints(SoundRequest request) =>
        Audio.Sequence(3, 2 * SteamEngineSounds.Beat, i => HitRailJoint(560 + 30 * (i % 2)) * (1 - .2 * i));

    /// <summary>Generates the clickety-clack of two axles passing over a rail joint.</summary>
    public static Audio HitRailJoint(double pitch) => Material.Wood.Hit(pitch, hardness: .35, decayFactor: .35)
        + (Material.Wood.Hit(pitch * .84, hardness: .35, decayFactor: .35) * .8).Delayed(SteamEngineSounds.Beat / 2);

    /// <summary>Generates the sound of a train passing over a bridge, heard from below.</summary>
    public static Audio Underpass(SoundRequest request)
    {
        var axles = Audio.Sequence(3, interval: .26, _ =>
            Material.Wood.Hit(420, hardness: .4, decayFactor: .5) + Material.Wood.Hit(340, hardness: .4, decayFactor: .5).Delayed(.09));
        var rumbleFrequency = Exponential((0, 450), (.4, 900), (.9, 400));
        var rumble = Noise.Pink(.9, request.Random).BandPass(rumbleFrequency, resonance: 1.2) * FadeInOut(.35, .45) * .6;
        return (axles + rumble).Reverb(amount: .35, seconds: .5);
    }
}
