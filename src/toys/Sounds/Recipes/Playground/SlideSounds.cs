using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of objects sliding, rising, falling or swishing past.</summary>
static class SlideSounds
{
    /// <summary>Generates the sound of going down a playground slide: a slide whistle over a long rubbing noise.</summary>
    public static Audio Slide(SoundRequest request)
    {
        double seconds = .9 * request.Size;
        var whistle = SlideWhistle(seconds, startPitch: 980, endPitch: 330) * .6;
        var rub = Noise.Pink(seconds, request.Random).BandPass(Exponential((0, 1500), (seconds, 600)), resonance: .9)
            * FadeInOut(.1, .2) * .5;
        return whistle + rub;
    }

    public static Audio Rise(SoundRequest request) => SlideWhistle(.8 * request.Size, startPitch: 360, endPitch: 980);

    public static Audio Fall(SoundRequest request) => SlideWhistle(.8 * request.Size, startPitch: 1050, endPitch: 280);

    static Audio SlideWhistle(double seconds, double startPitch, double endPitch)
    {
        var pitch = Exponential((0, startPitch), (.1 * seconds, startPitch), (seconds, endPitch)).WithVibrato(7, depth: .012);
        return Oscillator.WarmSine(seconds, pitch, overtones: .35) * FadeInOut(.04, .12);
    }

    /// <summary>Generates the swish of a moving object. Small objects have a shorter swish.</summary>
    public static Audio Swish(SoundRequest request)
    {
        double seconds = .32 * request.Size;
        bool isLeaving = request.HasAny("out", "close", "disappear", "away", "down");
        var frequency = isLeaving
            ? Exponential((0, 1700), (seconds, 380))
            : Exponential((0, 420), (seconds * .6, 1900), (seconds, 1100));
        var air = Noise.Pink(seconds, request.Random).BandPass(frequency, resonance: 1.2);
        // The narrow band of the noise makes the movement audible.
        var narrowBand = Noise.Pink(seconds, request.Random).BandPass(frequency * .8, resonance: 6) * .9;
        return (air + narrowBand) * FadeInOut(seconds * .45, seconds * .5);
    }

    /// <summary>Generates a loop of a hose being dragged over the ground.</summary>
    public static Audio Drag(SoundRequest request)
    {
        var frequency = Curve.Constant(700).WithVibrato(2, depth: .3);
        var volume = Curve.Constant(.6).WithVibrato(2, depth: .8).WithVibrato(31, depth: .6);
        return (Noise.Pink(SoundLoop.UncutSeconds, request.Random).BandPass(frequency, resonance: 1.6).LowPass(1700) * volume).MakeLoop();
    }
}
