using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of planes, helicopters and rockets.</summary>
static class AircraftSounds
{
    /// <summary>Generates the drone of a propeller plane: two slightly detuned tones that beat against each other.</summary>
    public static Audio Plane(SoundRequest request)
    {
        double pitch = SoundLoop.RoundPitch(request.Has("big") ? 118 : 147);
        if (request.IsLoop) return Drone(SoundLoop.UncutSeconds, pitch).MakeLoop();
        const double Seconds = 1.5;
        return Drone(Seconds, Exponential((0, pitch * .8), (.5, pitch * 1.25), (Seconds, pitch))) * FadeInOut(.2, .5);

        Audio Drone(double seconds, Curve rotationSpeed)
        {
            // The second propeller is slightly faster, so that the two sounds beat.
            const double BeatsPerSecond = 3;
            var firstPropeller = Oscillator.Saw(seconds, rotationSpeed).BandPass(740, resonance: .8);
            double detuning = (pitch + BeatsPerSecond) / pitch;
            var secondPropeller = Oscillator.Saw(seconds, rotationSpeed * detuning).BandPass(880, resonance: .8);
            var airVolume = Curve.Constant(.3).WithVibrato(SoundLoop.RoundPitch(19), depth: .6);
            var air = Noise.Pink(seconds, request.Random).BandPass(2100, resonance: .7) * airVolume;
            return firstPropeller + secondPropeller + air;
        }
    }

    /// <summary>Generates the sound of a helicopter rotor.</summary>
    public static Audio Rotor(SoundRequest request)
    {
        const double BladesPerSecond = 11.5;
        double seconds = request.IsLoop ? SoundLoop.UncutSeconds : 1.1 * request.Size;
        var blades = Noise.Pink(seconds, request.Random).LowPass(700) * Curve.Constant(.55).WithVibrato(BladesPerSecond, depth: .85);
        var motor = Motor.Create(seconds, 92, throb: BladesPerSecond, request.Random) * .3;
        var rotor = blades + motor;
        return request.IsLoop ? rotor.MakeLoop() : rotor * FadeInOut(.15, .4);
    }

    /// <summary>Generates the sound of a rocket taking off or landing: a soft roar with a hum.</summary>
    public static Audio Rocket(SoundRequest request)
    {
        if (request.IsLoop) return Roar(SoundLoop.UncutSeconds, 420).MakeLoop();
        double seconds = 1.8 * request.Size;
        bool isLanding = request.HasAny("landing", "down");
        var thrust = isLanding ? Exponential((0, 900), (seconds, 260)) : Exponential((0, 260), (seconds, 1200));
        return Roar(seconds, thrust) * FadeInOut(.2, .7);

        Audio Roar(double length, Curve frequency)
        {
            var exhaust = Noise.Pink(length, request.Random).LowPass(frequency, resonance: .9);
            var hum = Oscillator.WarmSine(length, frequency * .25, overtones: 1) * .25;
            return exhaust + hum;
        }
    }
}
