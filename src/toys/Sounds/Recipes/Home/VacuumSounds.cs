using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of a vacuum cleaner.</summary>
static class VacuumSounds
{
    /// <summary>Generates the sound of a vacuum cleaner sucking up rattling bricks.</summary>
    public static Audio Run(SoundRequest request)
    {
        if (request.IsLoop) return Suck(SoundLoop.UncutSeconds, SoundLoop.RoundPitch(220), request.Random).MakeLoop();
        double seconds = 1.1 * request.Size;
        var motorPitch = Exponential((0, 120), (.25, 220), (seconds, 300));
        var suction = Suck(seconds, motorPitch, request.Random) * FadeInOut(.08, .15);
        var pop = TapSounds.Pop(seconds: .08, startPitch: 500, endPitch: 900) * .8;
        return suction + pop.Delayed(seconds);
    }

    static Audio Suck(double seconds, Curve motorPitch, SeededRandom random)
    {
        var motor = Oscillator.WarmSine(seconds, motorPitch, overtones: 1.4) * .35;
        var air = Noise.Pink(seconds, random).BandPass(motorPitch * 4.5, resonance: 1.1);
        var bricks = Noise.Grains(seconds - .1, density: 13, random,
            _ => Material.Plastic.Hit(random.Range(500, 1100), hardness: .4) * random.Range(.2, .5));
        return motor + air + bricks;
    }

    /// <summary>Generates the sound of a vacuum cleaner being switched off.</summary>
    public static Audio Stop(SoundRequest request)
    {
        const double Seconds = .5;
        var motor = Oscillator.WarmSine(Seconds, Glide(330, 110), overtones: 1);
        var air = Noise.Pink(Seconds, request.Random).BandPass(Glide(1100, 300), resonance: 1);
        return (motor + air) * FadeInOut(.02, .2);
    }
}
