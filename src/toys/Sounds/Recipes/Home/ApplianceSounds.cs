using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of household appliances.</summary>
static class ApplianceSounds
{
    /// <summary>Generates the sound of a kitchen mixer or another small motor.</summary>
    public static Audio Mixer(SoundRequest request)
    {
        const double KneadsPerSecond = 6;
        double speed = SoundLoop.RoundPitch(150);
        if (request.IsLoop) return Knead(SoundLoop.UncutSeconds, speed).MakeLoop();
        return Knead(.9, Exponential((0, 90), (.2, speed), (.7, speed), (.9, 90))) * FadeInOut(.04, .15);

        Audio Knead(double seconds, Curve rotationSpeed)
        {
            var motor = Oscillator.Saw(seconds, rotationSpeed);
            // The resonance of the bowl makes the motor audible on small speakers.
            var bowl = (motor.LowPass(900) * .5 + motor.BandPass(620, resonance: .9) * 1.6).Saturate(1.3);
            var dough = Noise.Pink(seconds, request.Random).BandPass(700, resonance: 1);
            var bowlVolume = Curve.Constant(.7).WithVibrato(KneadsPerSecond, depth: .3);
            var doughVolume = Curve.Constant(.25).WithVibrato(KneadsPerSecond, depth: .6);
            return bowl * bowlVolume + dough * doughVolume;
        }
    }

    /// <summary>Generates the sound of a refrigerator door with a rubber seal and clinking bottles.</summary>
    public static Audio Fridge(SoundRequest request)
    {
        var bottles = Audio.Mix([(0, Clink(0)), (.06, Clink(1)), (.15, Clink(2))]);
        return request.IsClosing ? CloseFridge(bottles) : OpenFridge(bottles, request.Random);

        static Audio Clink(int bottle) => Material.Glass.Hit(1500 + 330 * bottle, hardness: .7, decayFactor: .4) * (.5 - .1 * bottle);
    }

    static Audio OpenFridge(Audio bottles, SeededRandom random)
    {
        var seal = TapSounds.Pop(seconds: .09, startPitch: 240, endPitch: 560);
        var air = Noise.Pink(.1, random).BandPass(1200, resonance: 1) * Decay(.1, attackSeconds: .02) * .5;
        return seal + air + bottles.Delayed(.13);
    }

    static Audio CloseFridge(Audio bottles)
    {
        var seal = Material.Skin.Hit(300, hardness: .3, decayFactor: .7) + TapSounds.Pop(seconds: .08, startPitch: 520, endPitch: 260);
        return bottles * .7 + seal.Delayed(.16);
    }
}
