using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of electric devices that are plugged in, charged or switched off.</summary>
static class ElectricSounds
{
    /// <summary>Generates the sound of a plug clicking into its socket, followed by a short electric hum.</summary>
    public static Audio PlugIn(SoundRequest request)
    {
        var plug = BrickSounds.Click(request);
        var pitch = Glide(392, 1047).WithVibrato(45, depth: .08);
        var hum = Oscillator.WarmSine(seconds: .14, pitch, overtones: .6) * FadeInOut(.01, .06) * .3;
        return plug + hum.Delayed(.07);
    }

    /// <summary>
    /// Generates an electric hum that rises when a device is switched on or charged, and falls when it is switched off or empty. If the
    /// sound loops, the hum is steady.
    /// </summary>
    public static Audio Electric(SoundRequest request)
    {
        if (request.IsLoop) return CreateElectricLoop();
        bool isFalling = request.HasAny("down", "low", "empty", "off", "stop*", "lowbattery");
        return isFalling ? Sweep(startPitch: 523, endPitch: 196) : Sweep(startPitch: 262, endPitch: 784);

        static Audio Sweep(double startPitch, double endPitch)
        {
            const double Seconds = .9;
            var pitch = Glide(startPitch, endPitch).WithVibrato(12, depth: .02);
            var hum = Oscillator.WarmSine(Seconds, pitch, overtones: .6) * FadeInOut(.05, .2);
            var endNote = Material.Marimba.Hit(endPitch, hardness: .4) * .6;
            return hum + endNote.Delayed(Seconds * .85);
        }
    }

    static Audio CreateElectricLoop()
    {
        var lowHum = Oscillator.WarmSine(SoundLoop.UncutSeconds, SoundLoop.RoundPitch(262), overtones: .8);
        var highHum = Oscillator.Sine(SoundLoop.UncutSeconds, SoundLoop.RoundPitch(393)) * .4;
        var hum = (lowHum + highHum) * Curve.Constant(.35).WithVibrato(4, depth: .3);
        // Rising notes above the hum make the loop of the charging device less monotonous.
        var notes = Audio.Sequence(8, interval: .25,
            i => Oscillator.WarmSine(seconds: .14, Pitch.FromPentatonicStep(i % 4), overtones: .4) * FadeInOut(.01, .1));
        return (hum + notes * .8).MakeLoop();
    }
}
