using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of wind, fire and smoke.</summary>
static class AirSounds
{
    public static Audio Fire(SoundRequest request)
    {
        double seconds = request.IsLoop ? 4.25 : 1.1;
        var crackle = Noise.Grains(seconds - .05, density: 13, request.Random, _ =>
            Material.Wood.Hit(request.Random.Range(600, 1700), hardness: .5, decayFactor: .12) * Math.Pow(request.Random.Next(), 2));
        var glow = Noise.Pink(seconds, request.Random).LowPass(Curve.Constant(380).WithVibrato(.75, depth: .3)) * .6;
        var fire = crackle + glow;
        return request.IsLoop ? fire.MakeLoop() : (fire + SlideSounds.Swish(new("whoosh_big")) * .7) * FadeInOut(.1, .5);
    }

    /// <summary>Generates the sound of a puff of steam, smoke or dust.</summary>
    public static Audio Puff(SoundRequest request)
    {
        double seconds = .35 * request.Size;
        var frequency = Exponential((0, 1300), (seconds, 600));
        var air = Noise.Pink(seconds, request.Random)
            .BandPass(frequency, resonance: .7) * Decay(seconds * 1.5, attackSeconds: .03) * FadeInOut(.01, .1);
        var pop = TapSounds.Pop(seconds: .08, startPitch: 250, endPitch: 420) * .5;
        return air + pop;
    }

    public static Audio Wind(SoundRequest request)
    {
        var frequency = Curve.Constant(480).WithVibrato(.5, depth: .35).WithVibrato(.25, depth: .2);
        var wind = Noise.Pink(5, request.Random).BandPass(frequency, resonance: 2.2) * Curve.Constant(.8).WithVibrato(.25, depth: .3);
        return request.IsLoop ? wind.MakeLoop(fadeSeconds: 1) : wind * FadeInOut(.8, 1.5);
    }

    /// <summary>Generates a gust of wind for a scene transition with clouds.</summary>
    public static Audio Clouds(SoundRequest request)
    {
        const double Seconds = 1.3;
        var frequency = Exponential((0, 420), (.55, 1300), (Seconds, 500));
        return Noise.Pink(Seconds, request.Random).BandPass(frequency, resonance: 1.6).LowPass(2800) * FadeInOut(.45, .7);
    }
}
