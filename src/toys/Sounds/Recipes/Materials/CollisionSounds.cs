using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of footsteps, landings and collisions.</summary>
static class CollisionSounds
{
    /// <summary>
    /// Generates the sound of a single footstep. The pitch rises slightly with each take, so that successive steps differ.
    /// </summary>
    public static Audio Step(SoundRequest request)
    {
        var foot = Foot.Find(request).Step(relativePitch: 1 + .06 * request.Take);
        var ground = Noise.Pink(.08, request.Random).LowPass(request.Has("grass") ? 2500 : 1100) * FadeInOut(.01, .06) * .5;
        return (foot + ground) * FadeInOut(.007, .03);
    }

    /// <summary>Generates the sound of a heavy toy landing softly.</summary>
    public static Audio Land(SoundRequest request)
    {
        double pitch = 1 / request.Size;
        var body = Oscillator.WarmSine(.16, Exponential((0, 430 * pitch), (.07, 210 * pitch))) * Decay(.18, attackSeconds: .003);
        var shell = Material.Plastic.Hit(430 * pitch, hardness: .35) * .45;
        var dust = Noise.Pink(.06, request.Random).LowPass(900) * Decay(.06) * .5;
        return body + shell + dust;
    }

    /// <summary>Generates the sound of a soft collision between two toys.</summary>
    public static Audio Bump(SoundRequest request)
    {
        const double WobbleSeconds = .25;
        var pitch = Exponential((0, 300), (.03, 420), (WobbleSeconds, 260)).WithVibrato(26, depth: .05);
        var wobble = Oscillator.WarmSine(WobbleSeconds, pitch) * Decay(.3, attackSeconds: .003);
        var knock = Material.Wood.Hit(380, hardness: .4, decayFactor: .6) * .6;
        return wobble + knock;
    }
}
