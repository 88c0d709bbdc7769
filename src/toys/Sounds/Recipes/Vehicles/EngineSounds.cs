using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of engines that start, run and stop.</summary>
static class EngineSounds
{
    /// <summary>Generates a loop of a running engine or, for a tap, a short rev.</summary>
    public static Audio Run(SoundName name)
    {
        bool isRunning = name.IsLoop || name.HasAny("idle", "running", "driving", "engine");
        if (!isRunning) return Rev(name);
        double rotationSpeed = SoundLoop.RoundPitch(Motor.GetRotationSpeed(name));
        if (name.Has("idle")) rotationSpeed = SoundLoop.RoundPitch(rotationSpeed * .8);
        double throb = SoundLoop.RoundPitch(Motor.GetThrobFrequency(name));
        return Motor.Create(SoundLoop.UncutSeconds, rotationSpeed, throb, name.Random).MakeLoop();
    }

    public static Audio Start(SoundName name)
    {
        const double MotorSeconds = .9;
        double speed = Motor.GetRotationSpeed(name);
        var starter =
            Audio.Sequence(3, interval: .13, _ => Motor.Create(seconds: .1, speed * .8, throb: 10, name.Random) * FadeInOut(.02, .04) * .7);
        var rotationSpeed = Exponential((0, speed * .7), (.25, speed * 1.7), (MotorSeconds, speed));
        var motor = Motor.Create(MotorSeconds, rotationSpeed, throb: 11, name.Random) * FadeInOut(.03, .25);
        return starter + motor.Delayed(.4);
    }

    /// <summary>Generates the sound of an engine revving briefly.</summary>
    public static Audio Rev(SoundName name)
    {
        double speed = Motor.GetRotationSpeed(name);
        double seconds = .8 * name.Size;
        var rotationSpeed = Exponential((0, speed), (seconds * .4, speed * 2.1), (seconds, speed * 1.1));
        return Motor.Create(seconds, rotationSpeed, throb: 13, name.Random) * FadeInOut(.04, .3);
    }

    public static Audio Stop(SoundName name)
    {
        double speed = Motor.GetRotationSpeed(name);
        var motor = Motor.Create(seconds: .8, Glide(speed, speed * .4), throb: 9, name.Random) * FadeInOut(.03, .35);
        var exhaust = AirSounds.Puff(new("puff_small")) * .6;
        return motor + exhaust.Delayed(.65);
    }

    /// <summary>
    /// Generates the sound of a vehicle passing by, whose pitch falls because of the Doppler effect. With "in" in its name, the sound stays
    /// loud at the end. With "out", it fades into the distance.
    /// </summary>
    public static Audio Pass(SoundName name)
    {
        double speed = Motor.GetRotationSpeed(name);
        double seconds = name.HasAny("fast", "boost", "swoop") ? .9 : 1.5;
        var rotationSpeed = Exponential((0, speed * 1.7), (seconds * .4, speed * 1.6), (seconds * .65, speed * 1.1), (seconds, speed));
        var airFrequency = Exponential((0, 500), (seconds / 2, 1300), (seconds, 450));
        var air = Noise.Pink(seconds, name.Random).BandPass(airFrequency, resonance: 1);
        var motor = Motor.Create(seconds, rotationSpeed, throb: 12, name.Random);
        double fadeIn = GetFadeIn();
        return (motor + air * .8) * FadeInOut(seconds * fadeIn, seconds * (.9 - fadeIn));

        // Returns the fraction of the passing sound in which it gets louder.
        double GetFadeIn()
        {
            if (name.Has("in")) return .62;
            return name.Has("out") ? .1 : .45;
        }
    }
}
