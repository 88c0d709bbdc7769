using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of household appliances.</summary>
static class ApplianceSounds
{
    /// <summary>Generates the sound of a vacuum cleaner sucking up rattling bricks or being switched off.</summary>
    public static Audio Vacuum(SoundRequest request)
    {
        if (request.Has("off")) return SwitchOff();
        if (request.IsLoop) return Suck(SoundLoop.UncutSeconds, SoundLoop.RoundPitch(220)).MakeLoop();
        double seconds = 1.1 * request.Size;
        var suction = Suck(seconds, Exponential((0, 120), (.25, 220), (seconds, 300))) * FadeInOut(.08, .15);
        var pop = TapSounds.Pop(seconds: .08, startPitch: 500, endPitch: 900) * .8;
        return suction + pop.Delayed(seconds);

        Audio SwitchOff()
        {
            var motor = Oscillator.WarmSine(seconds: .5, Glide(330, 110), overtones: 1);
            var air = Noise.Pink(.5, request.Random).BandPass(Glide(1100, 300), resonance: 1);
            return (motor + air) * FadeInOut(.02, .2);
        }

        Audio Suck(double length, Curve motorPitch)
        {
            var motor = Oscillator.WarmSine(length, motorPitch, overtones: 1.4) * .35;
            var air = Noise.Pink(length, request.Random).BandPass(motorPitch * 4.5, resonance: 1.1);
            var bricks = Noise.Grains(length - .1, density: 13, request.Random, _ =>
                Material.Plastic.Hit(request.Random.Range(500, 1100), hardness: .4) * request.Random.Range(.2, .5));
            return motor + air + bricks;
        }
    }

    /// <summary>Generates the sound of a kitchen mixer or another small motor.</summary>
    public static Audio Mixer(SoundRequest request)
    {
        double speed = SoundLoop.RoundPitch(150);
        if (request.IsLoop) return Mix(SoundLoop.UncutSeconds, speed).MakeLoop();
        return Mix(.9, Exponential((0, 90), (.2, speed), (.7, speed), (.9, 90))) * FadeInOut(.04, .15);

        Audio Mix(double seconds, Curve rotationSpeed)
        {
            var motor = Oscillator.Saw(seconds, rotationSpeed);
            // The resonance of the bowl makes the motor audible on small speakers.
            var bowl = (motor.LowPass(900) * .5 + motor.BandPass(620, resonance: .9) * 1.6).Saturate(1.3) * Curve.Constant(.7)
                .WithVibrato(6, depth: .3);
            var dough = Noise.Pink(seconds, request.Random).BandPass(700, resonance: 1) * Curve.Constant(.25).WithVibrato(6, depth: .6);
            return bowl + dough;
        }
    }

    /// <summary>Generates the sound of a refrigerator door with a rubber seal and clinking bottles.</summary>
    public static Audio Fridge(SoundRequest request)
    {
        var bottles = Audio.Mix([(0, Clink(0)), (.06, Clink(1)), (.15, Clink(2))]);
        if (DoorSounds.IsClosing(request))
        {
            var closingSeal =
                Material.Skin.Hit(300, hardness: .3, decayFactor: .7) + TapSounds.Pop(seconds: .08, startPitch: 520, endPitch: 260);
            return bottles * .7 + closingSeal.Delayed(.16);
        }
        var openingSeal = TapSounds.Pop(seconds: .09, startPitch: 240, endPitch: 560);
        var air = Noise.Pink(.1, request.Random).BandPass(1200, resonance: 1) * Decay(.1, attackSeconds: .02) * .5;
        return openingSeal + air + bottles.Delayed(.13);

        static Audio Clink(int bottle) => Material.Glass.Hit(1500 + 330 * bottle, hardness: .7, decayFactor: .4) * (.5 - .1 * bottle);
    }
}
