using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of springs, balls and jumps.</summary>
static class BounceSounds
{
    /// <summary>Generates the "boing" of a released spring: a fast vibrato that fades while the pitch rises.</summary>
    public static Audio Boing(SoundRequest request)
    {
        double basePitch = Pitch.FromPentatonicStep((request.Name.LastNumber + request.Take) % 5 - 5) / Math.Sqrt(request.Size);
        double seconds = .55 * request.Size;
        var pitch = new Curve(CreatePitch);
        var spring = Oscillator.WarmSine(seconds, pitch, overtones: 1) + Oscillator.Sine(seconds, pitch * 4.1) * .12;
        return spring * Decay(seconds * 1.3, attackSeconds: .004) * FadeInOut(.001, .1);

        float[] CreatePitch(int length)
        {
            var values = new float[length];
            for (int i = 0; i < length; i++)
            {
                double t = (double)i / Audio.SampleRate;
                double rise = 1 + .5 * t / seconds;
                double vibratoCycles = 17 * t + 12 * t * t;
                double vibrato = 1 + .22 * Math.Exp(-t * 5) * Math.Sin(Math.Tau * vibratoCycles);
                values[i] = (float)(basePitch * rise * vibrato);
            }
            return values;
        }
    }

    public static Audio Jump(SoundRequest request)
    {
        double seconds = .2 * request.Size;
        var pitch = Exponential((0, 260 / request.Size), (seconds, (640 + 50 * request.Take) / request.Size));
        var leap = Oscillator.WarmSine(seconds, pitch, overtones: .5) * FadeInOut(.008, .13);
        var takeOff = Material.Plastic.Hit(500, hardness: .3) * .3;
        return leap + takeOff;
    }

    public static Audio Ball(SoundRequest request)
    {
        if (request.HasAny("catch", "hit")) return Bounce(1);
        return Bounce(1) + Bounce(.55).Delayed(.26) + Bounce(.3).Delayed(.43);

        static Audio Bounce(double loudness)
        {
            const double Seconds = .14;
            var air = Oscillator.Sine(Seconds, Exponential((0, 210), (.012, 380), (Seconds, 300))) * Decay(.16);
            var skin = Material.Skin.Hit(330, hardness: .5, decayFactor: .5) * .5;
            return (air + skin) * loudness;
        }
    }
}
