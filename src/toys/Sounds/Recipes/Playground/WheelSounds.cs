using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of skateboards, skidding tyres and scratched records.</summary>
static class WheelSounds
{
    /// <summary>Generates the sound of a skateboard rolling over a ramp, jumping and landing.</summary>
    public static Audio Skateboard(SoundRequest request)
    {
        var ramp = Roll(.7);
        var jump = KnockSounds.Knocks(new("up")) * .5;
        var landing = CollisionSounds.Land(request) + Roll(.5) * .8;
        return ramp + jump.Delayed(.7) + landing.Delayed(1.15);

        Audio Roll(double seconds)
        {
            var wheels = Noise.Pink(seconds, request.Random).BandPass(650, resonance: .9);
            var bumps = Noise.Grains(seconds, density: 15, request.Random, _ => ClockSounds.Tick(request.Random.Range(300, 420)) * .4);
            return (wheels + bumps) * FadeInOut(.06, .06);
        }
    }

    public static Audio DroppedSkateboard(SoundRequest request) =>
        CollisionSounds.Land(request) + KnockSounds.Knocks(request) * .4;

    /// <summary>Generates the sound of a vinyl record being scratched by a DJ.</summary>
    public static Audio Scratch(SoundRequest request)
    {
        if (request.Size < 1) return Slip(1);
        const double Interval = .14;
        return Audio.Mix([(0, Slip(1)), (Interval, Slip(1.4)), (2 * Interval, Slip(.8))]);

        Audio Slip(double pitch)
        {
            const double Seconds = .13;
            var needle = Noise.Pink(Seconds, request.Random);
            var groove = Oscillator.Saw(Seconds, Exponential((0, 180), (.06, 420), (Seconds, 200))) * .4;
            var frequency = Exponential((0, 600 * pitch), (.06, 1900 * pitch), (Seconds, 700 * pitch));
            return (needle + groove).BandPass(frequency, resonance: 2) * FadeInOut(.03, .04);
        }
    }

    /// <summary>Generates the sound of tyres or feet skidding on a smooth floor.</summary>
    public static Audio Skid(SoundRequest request)
    {
        const double Seconds = .35;
        var pitch = Exponential((0, 720), (.1, 820), (Seconds, 560)).WithVibrato(37, depth: .035);
        var squeal = Oscillator.Square(Seconds, pitch).BandPass(1100, resonance: .9) * FadeInOut(.03, .15) * .6;
        var friction = Noise.Pink(Seconds, request.Random).BandPass(1500, resonance: 1.2) * FadeInOut(.02, .2) * .6;
        return squeal + friction;
    }
}
