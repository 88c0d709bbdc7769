using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of engines starting, running and stopping.</summary>
static class EngineSounds
{
    /// <summary>Generates a loop of a running engine or, for a tap, a short rev.</summary>
    public static Audio Run(SoundRequest request)
    {
        bool isRunning = request.IsLoop || request.HasAny("idle", "running", "driving", "engine");
        if (!isRunning) return Rev(request);
        double rotationSpeed = SoundLoop.RoundPitch(Motor.GetRotationSpeed(request));
        if (request.Has("idle")) rotationSpeed = SoundLoop.RoundPitch(rotationSpeed * .8);
        double throb = SoundLoop.RoundPitch(Motor.GetThrobFrequency(request));
        return Motor.Create(SoundLoop.UncutSeconds, rotationSpeed, throb, request.Random).MakeLoop();
    }

    public static Audio Start(SoundRequest request)
    {
        const double MotorSeconds = .9;
        double speed = Motor.GetRotationSpeed(request);
        var starter =
            Audio.Sequence(3, interval: .13,
                _ => Motor.Create(seconds: .1, speed * .8, throb: 10, request.Random) * FadeInOut(.02, .04) * .7);
        var rotationSpeed = Exponential((0, speed * .7), (.25, speed * 1.7), (MotorSeconds, speed));
        var motor = Motor.Create(MotorSeconds, rotationSpeed, throb: 11, request.Random) * FadeInOut(.03, .25);
        return starter + motor.Delayed(.4);
    }

    /// <summary>Generates the sound of an engine revving briefly.</summary>
    public static Audio Rev(SoundRequest request)
    {
        double speed = Motor.GetRotationSpeed(request);
        double seconds = .8 * request.Size;
        var rotationSpeed = Exponential((0, speed), (seconds * .4, speed * 2.1), (seconds, speed * 1.1));
        return Motor.Create(seconds, rotationSpeed, throb: 13, request.Random) * FadeInOut(.04, .3);
    }

    public static Audio Stop(SoundRequest request)
    {
        double speed = Motor.GetRotationSpeed(request);
        var motor = Motor.Create(seconds: .8, Glide(speed, speed * .4), throb: 9, request.Random) * FadeInOut(.03, .35);
        var exhaust = AirSounds.Puff(new("puff_small")) * .6;
        return motor + exhaust.Delayed(.65);
    }

    /// <summary>
    /// Generates the sound of a vehicle driving past, with a Doppler effect. With "in" in its name, the sound stays loud at the end. With
    /// "out", it fades into the distance.
    /// </summary>
    public static Audio Pass(SoundRequest request)
    {
        double speed = Motor.GetRotationSpeed(request);
        double seconds = request.HasAny("fast", "boost", "swoop") ? .9 : 1.5;
        var rotationSpeed = Exponential((0, speed * 1.7), (seconds * .4, speed * 1.6), (seconds * .65, speed * 1.1), (seconds, speed));
        var airFrequency = Exponential((0, 500), (seconds / 2, 1300), (seconds, 450));
        var air = Noise.Pink(seconds, request.Random).BandPass(airFrequency, resonance: 1);
        var motor = Motor.Create(seconds, rotationSpeed, throb: 12, request.Random);
        double fadeIn = GetFadeIn();
        return (motor + air * .8) * FadeInOut(seconds * fadeIn, seconds * (.9 - fadeIn));

        // Returns the fraction of the sound in which the vehicle approaches and its volume increases.
        double GetFadeIn()
        {
            if (request.Has("in")) return .62;
            return request.Has("out") ? .1 : .45;
        }
    }
}
