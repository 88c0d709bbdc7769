using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of radios, radars, scanners and robots.</summary>
static class SignalSounds
{
    /// <summary>Generates the static and whistling of a radio between two stations.</summary>
    public static Audio Radio(SoundRequest request)
    {
        const double Seconds = .7;
        var staticFrequency = Exponential((0, 700), (.35, 1800), (Seconds, 900));
        var staticVolume = FadeInOut(.03, .1).WithVibrato(9, depth: .4);
        var noise = Noise.Pink(Seconds, request.Random).BandPass(staticFrequency, resonance: 2) * staticVolume * .7;
        var whistlePitch = Exponential((0, 900), (.3, 420), (Seconds, 760)).WithVibrato(5, depth: .1);
        var whistle = Oscillator.Sine(Seconds, whistlePitch) * FadeInOut(.05, .1) * .3;
        return noise + whistle;
    }

    /// <summary>Generates the reply of a robot: four beeps.</summary>
    public static Audio Robot(SoundRequest request)
    {
        const double Interval = .13;
        return Audio.Mix(
        [
            (0, Beep(4, seconds: .08)),
            (Interval, Beep(0, seconds: .08)),
            (2 * Interval, Beep(3, seconds: .08)),
            (3 * Interval, Beep(6, seconds: .2)),
        ]);

        static Audio Beep(int step, double seconds)
        {
            var pitch = Exponential((0, Pitch.FromPentatonicStep(step)), (.2, Pitch.FromPentatonicStep(step + 2)));
            return Oscillator.Square(seconds, pitch).LowPass(2600) * FadeInOut(.006, .03);
        }
    }

    /// <summary>Generates the ping of a radar, with two echoes.</summary>
    public static Audio Radar(SoundRequest request)
    {
        var ping = Oscillator.Sine(.24, Glide(880, 850)) * Decay(.3, attackSeconds: .01);
        return Audio.Sequence(3, interval: .26, i => ping * Math.Pow(.45, i)).Reverb(amount: .45, seconds: .8);
    }

    /// <summary>Generates the shimmering hum of a scanner or an X-ray machine.</summary>
    public static Audio Scan(SoundRequest request)
    {
        var lowHum = Oscillator.WarmSine(SoundLoop.UncutSeconds,
            ((Curve)SoundLoop.RoundPitch(392)).WithVibrato(1, depth: .06), overtones: .7);
        var highHum = Oscillator.Sine(SoundLoop.UncutSeconds, SoundLoop.RoundPitch(588)) * .35;
        var scan = (lowHum + highHum) * Curve.Constant(.6).WithVibrato(8, depth: .35);
        return request.IsLoop ? scan.MakeLoop() : scan.CutTo(.8) * FadeInOut(.06, .2);
    }
}
