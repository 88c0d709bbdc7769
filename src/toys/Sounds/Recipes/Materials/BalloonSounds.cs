using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of balloons.</summary>
static class BalloonSounds
{
    /// <summary>Generates the squeak of a finger rubbing on a balloon.</summary>
    public static Audio BalloonSqueak(SoundRequest request)
    {
        return Audio.Mix(Enumerable.Range(0, 6).Select(i => (i * .07 + request.Random.Range(0, .015), Rub(i))));

        Audio Rub(int i)
        {
            var pitch = Exponential((0, 700 + 110 * i), (.05, 1050 + 130 * i));
            return Oscillator.Square(.05, pitch).LowPass(4200) * FadeInOut(.006, .02) * request.Random.Range(.6, 1);
        }
    }

    /// <summary>Generates the sound of a balloon being inflated with an air pump: three strokes with a rising pitch.</summary>
    public static Audio Inflate(SoundRequest request) => Audio.Sequence(3, interval: .24, i =>
    {
        var airFrequency = Exponential((0, 700 + 200 * i), (.19, 1500 + 250 * i));
        var air = Noise.Pink(.19, request.Random).BandPass(airFrequency, resonance: 1.5) * FadeInOut(.04, .08);
        var balloonPitch = Exponential((0, 250 * Math.Pow(1.25, i)), (.19, 330 * Math.Pow(1.25, i)));
        var balloon = Oscillator.WarmSine(.19, balloonPitch) * FadeInOut(.03, .08) * .35;
        return air + balloon;
    });
}
