using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Recipes for the sounds of vehicles, sirens and whistles. Engines have most of their energy in the middle frequencies, so that they are
/// audible on small speakers.
/// </summary>
static class Engines
{
    // Engines

    /// <summary>Generates a loop of a running engine or, for a tap, a short rev.</summary>
    public static Audio Run(SoundName name)
    {
        bool isRunning = name.IsLoop || name.HasAny("idle", "running", "driving", "engine");
        if (!isRunning) return Rev(name);
        const double Seconds = 2;
        double rotationSpeed = Oscillator.RoundToWholeCycles(GetRotationSpeed(name), Seconds);
        if (name.Has("idle")) rotationSpeed = Oscillator.RoundToWholeCycles(rotationSpeed * .8, Seconds);
        double throb = Oscillator.RoundToWholeCycles(GetThrobFrequency(name), Seconds);
        return CreateMotor(Seconds + .25, rotationSpeed, throb, name.Random).MakeLoop();
    }

    /// <summary>Generates the sound of a knocking diesel engine, for trucks, buses and diggers.</summary>
    public static Audio Diesel(SoundName name)
    {
        const double KnockInterval = 1 / 11.0;
        var motor = Run(name);
        // A seamless loop needs a whole number of knocks.
        int count = (int)Math.Round(motor.Seconds / KnockInterval - (name.IsLoop ? 0 : 1));
        var knocks = Audio.Sequence(count, KnockInterval, i => Knock(i % 2 == 0 ? 420 : 360));
        var engine = Loudness.Normalize(motor, -24) + Loudness.Normalize(knocks, -23);
        return new(engine.Samples[..motor.Samples.Length]) { Loops = motor.Loops };

        static Audio Knock(double pitch) =>
            Material.Skin.Hit(pitch, hardness: .9, decayFactor: .2) + Material.Tin.Hit(1150, hardness: .8, decayFactor: .08) * .5;
    }

    /// <summary>Generates the sound of a tractor's single-cylinder engine.</summary>
    public static Audio Tractor(SoundName name)
    {
        if (name.IsLoop)
        {
            var strokes = Audio.Sequence(16, interval: .125, i => Fire(i % 2 == 0 ? 1 : .75)) + Audio.Silence(2);
            return new(strokes.Samples[..Audio.ToSampleCount(2)]) { Loops = true };
        }
        return Audio.Mix(Enumerable.Range(0, 11).Select(i => (GetStartTime(i), Fire(.6 + .04 * i))));

        // The engine speeds up and slows down again.
        static double GetStartTime(int stroke) => .105 * stroke - .03 * Math.Sin(Math.PI * stroke / 10) * stroke / 4;

        Audio Fire(double loudness)
        {
            var cylinder = Material.Skin.Hit(330, hardness: .8, decayFactor: .35);
            var exhaust = Noise.Pink(.06, name.Random).BandPass(950, resonance: 1.4) * Decay(.07, attackSeconds: .002) * .9;
            return (cylinder + exhaust) * loudness;
        }
    }

    /// <summary>Generates the sound of a propeller plane, with two slightly different frequencies that beat against each other.</summary>
    public static Audio Plane(SoundName name)
    {
        double pitch = Oscillator.RoundToWholeCycles(name.Has("big") ? 118 : 147, seconds: 2);
        if (name.IsLoop) return Drone(2.25, pitch).MakeLoop();
        const double Seconds = 1.5;
        return Drone(Seconds, Exponential((0, pitch * .8), (.5, pitch * 1.25), (Seconds, pitch))) * FadeInOut(.2, .5);

        Audio Drone(double seconds, Curve rotationSpeed)
        {
            var firstPropeller = Oscillator.Saw(seconds, rotationSpeed).BandPass(740, resonance: .8);
            var secondPropeller = Oscillator.Saw(seconds, rotationSpeed * ((pitch + 3) / pitch)).BandPass(880, resonance: .8);
            var airVolume = Curve.Constant(.3).WithVibrato(Oscillator.RoundToWholeCycles(19, seconds: 2), depth: .6);
            var air = Noise.Pink(seconds, name.Random).BandPass(2100, resonance: .7) * airVolume;
            return firstPropeller + secondPropeller + air;
        }
    }

    public static Audio Start(SoundName name)
    {
        double speed = GetRotationSpeed(name);
        var starter =
            Audio.Sequence(3, interval: .13, _ => CreateMotor(seconds: .1, speed * .8, throb: 10, name.Random) * FadeInOut(.02, .04) * .7);
        var rotationSpeed = Exponential((0, speed * .7), (.25, speed * 1.7), (.9, speed));
        var motor = CreateMotor(seconds: .9, rotationSpeed, throb: 11, name.Random) * FadeInOut(.03, .25);
        return starter + motor.Delayed(.4);
    }

    /// <summary>Generates the sound of an engine revving briefly.</summary>
    public static Audio Rev(SoundName name)
    {
        double speed = GetRotationSpeed(name);
        double seconds = .8 * name.Size;
        var rotationSpeed = Exponential((0, speed), (seconds * .4, speed * 2.1), (seconds, speed * 1.1));
        return CreateMotor(seconds, rotationSpeed, throb: 13, name.Random) * FadeInOut(.04, .3);
    }

    public static Audio Stop(SoundName name)
    {
        double speed = GetRotationSpeed(name);
        var motor = CreateMotor(seconds: .8, Exponential((0, speed), (.8, speed * .4)), throb: 9, name.Random) * FadeInOut(.03, .35);
        var exhaust = AirSounds.Puff(new("puff_small")) * .6;
        return motor + exhaust.Delayed(.65);
    }

    /// <summary>
    /// Generates the sound of a vehicle passing by, whose pitch falls because of the Doppler effect. With "in" in its name, the sound stays
    /// loud at the end. With "out", it fades into the distance.
    /// </summary>
    public static Audio Pass(SoundName name)
    {
        double speed = GetRotationSpeed(name);
        double seconds = name.HasAny("fast", "boost", "swoop") ? .9 : 1.5;
        var rotationSpeed = Exponential((0, speed * 1.7), (seconds * .4, speed * 1.6), (seconds * .65, speed * 1.1), (seconds, speed));
        var airFrequency = Exponential((0, 500), (seconds / 2, 1300), (seconds, 450));
        var air = Noise.Pink(seconds, name.Random).BandPass(airFrequency, resonance: 1);
        var motor = CreateMotor(seconds, rotationSpeed, throb: 12, name.Random);
        double fadeIn = GetFadeIn();
        return (motor + air * .8) * FadeInOut(seconds * fadeIn, seconds * (.9 - fadeIn));

        // Returns the fraction of the passing sound in which it gets louder.
        double GetFadeIn()
        {
            if (name.Has("in")) return .62;
            return name.Has("out") ? .1 : .45;
        }
    }

    /// <summary>Generates the sound of a helicopter rotor.</summary>
    public static Audio Rotor(SoundName name)
    {
        const double BladesPerSecond = 11.5;
        double seconds = name.IsLoop ? 2.25 : 1.1 * name.Size;
        var blades = Noise.Pink(seconds, name.Random).LowPass(700) * Curve.Constant(.55).WithVibrato(BladesPerSecond, depth: .85);
        var motor = CreateMotor(seconds, 92, throb: BladesPerSecond, name.Random) * .3;
        var rotor = blades + motor;
        return name.IsLoop ? rotor.MakeLoop() : rotor * FadeInOut(.15, .4);
    }

    /// <summary>Generates the sound of a rocket taking off or landing: a soft roar with a hum.</summary>
    public static Audio Rocket(SoundName name)
    {
        if (name.IsLoop) return Roar(length: 2.25, 420).MakeLoop();
        double seconds = 1.8 * name.Size;
        bool isLanding = name.HasAny("landing", "down");
        var thrust = isLanding ? Exponential((0, 900), (seconds, 260)) : Exponential((0, 260), (seconds, 1200));
        return Roar(seconds, thrust) * FadeInOut(.2, .7);

        Audio Roar(double length, Curve frequency)
        {
            var exhaust = Noise.Pink(length, name.Random).LowPass(frequency, resonance: .9);
            var hum = Oscillator.WarmSine(length, frequency * .25, overtones: 1) * .25;
            return exhaust + hum;
        }
    }

    // Horns, sirens and whistles

    /// <summary>Generates the sound of a car horn: two short honks.</summary>
    public static Audio Horn(SoundName name)
    {
        var honk = RecordedSound.CreateAudio(name, "car-horn", name.HasAny("race", "rcrs", "police*") ? 1.19 : 1);
        return honk.FollowedBy(honk, gap: .07);
    }

    /// <summary>Generates the sound of a truck's air horn, with a short and a long note.</summary>
    public static Audio AirHorn(SoundName name)
    {
        var horn = RecordedSound.CreateAudio(name, "train-horn", speed: 1.12);
        return CutOff(horn, seconds: .2).FollowedBy(CutOff(horn, seconds: .55), gap: .08);
    }

    public static Audio ShipHorn(SoundName name) =>
        RecordedSound.CreateAudio(name, name.Has("ferry") ? "ferry-horn" : "ship-horn", name.Has("boat") ? 1.3 : 1);

    /// <summary>Generates the warning beeps of a reversing vehicle.</summary>
    public static Audio Reversing(SoundName name)
    {
        var beep = Oscillator.WarmSine(seconds: .2, 1180, overtones: .3) * FadeInOut(.006, .02);
        return Audio.Sequence(3, interval: .42, _ => beep);
    }

    /// <summary>Generates the sound of a horn with a rubber bulb, for bicycles and carts.</summary>
    public static Audio BulbHorn(SoundName name)
    {
        return Honk(seconds: .13, startPitch: 520, endPitch: 560).FollowedBy(Honk(seconds: .24, startPitch: 410, endPitch: 350), gap: .05);

        static Audio Honk(double seconds, double startPitch, double endPitch)
        {
            var pitch = Exponential((0, startPitch), (seconds, endPitch));
            return Oscillator.Saw(seconds, pitch).BandPass(1350, resonance: 1.1) * FadeInOut(.02, .04);
        }
    }

    /// <summary>Generates the sound of a soft siren with two alternating notes, a fourth apart.</summary>
    public static Audio Siren(SoundName name)
    {
        double lowPitch = Pitch.FromMidiKey(64);
        double highPitch = Pitch.FromMidiKey(69);
        var pitch = Linear((0, lowPitch), (.48, lowPitch), (.52, highPitch), (.98, highPitch), (1, lowPitch));
        var wail = Oscillator.WarmSine(seconds: 1, pitch, overtones: 1.3).LowPass(1800) * .8;
        return name.IsLoop || name.Has("alarm") ? (wail + wail.Delayed(1)).MakeLoop(fadeSeconds: 1) : wail * FadeInOut(.03, .1);
    }

    /// <summary>Generates the sound of a car alarm.</summary>
    public static Audio CarAlarm(SoundName name)
    {
        var pitch = Exponential((0, 620), (.14, 1250), (.28, 640));
        var howl = Oscillator.Square(.28, pitch).LowPass(2600) * FadeInOut(.02, .04);
        return Audio.Sequence(3, interval: .3, _ => howl);
    }

    /// <summary>Generates the sound of a steam whistle, with a short and a long note. In a tunnel, the whistle has an echo.</summary>
    public static Audio Whistle(SoundName name)
    {
        var pipes = RecordedSound.CreateAudio(name, "steam-whistle", speed: 1.2);
        var call = CutOff(pipes, seconds: .24).FollowedBy(CutOff(pipes, seconds: .6), gap: .08);
        if (!name.Has("tunnel")) return call.Reverb(amount: .18);
        var echo = call.LowPass(1200) * .35;
        return (call + echo.Delayed(.45)).Reverb(amount: .4, seconds: .6);
    }

    /// <summary>Generates the sound of a whistling kettle with a rising pitch.</summary>
    public static Audio Kettle(SoundName name)
    {
        var pitch = Exponential((0, 1500), (.7, 2500), (1.2, 2560)).WithVibrato(23, depth: .01);
        var whistle = Oscillator.Sine(1.2, pitch) * .5;
        var steam = Noise.White(1.2, name.Random).BandPass(Exponential((0, 2000), (.7, 3600)), resonance: 1.2) * .5;
        return (whistle + steam) * FadeInOut(.6, .12);
    }

    // Other sounds of vehicles

    /// <summary>Generates the sound of tyres or feet skidding on a smooth floor.</summary>
    public static Audio Skid(SoundName name)
    {
        var pitch = Exponential((0, 720), (.1, 820), (.35, 560)).WithVibrato(37, depth: .035);
        var squeal = Oscillator.Square(.35, pitch).BandPass(1100, resonance: .9) * FadeInOut(.03, .15) * .6;
        var friction = Noise.Pink(.35, name.Random).BandPass(1500, resonance: 1.2) * FadeInOut(.02, .2) * .6;
        return squeal + friction;
    }

    /// <summary>Generates the sound of a train passing over a bridge, heard from below.</summary>
    public static Audio Underpass(SoundName name)
    {
        var axles = Audio.Sequence(3, interval: .26, _ =>
            Material.Wood.Hit(420, hardness: .4, decayFactor: .5) + Material.Wood.Hit(340, hardness: .4, decayFactor: .5).Delayed(.09));
        var rumbleFrequency = Exponential((0, 450), (.4, 900), (.9, 400));
        var rumble = Noise.Pink(.9, name.Random).BandPass(rumbleFrequency, resonance: 1.2) * FadeInOut(.35, .45) * .6;
        return (axles + rumble).Reverb(amount: .35, seconds: .5);
    }

    /// <summary>Generates the sound of a plug snapping into its socket, followed by a short electric hum.</summary>
    public static Audio PlugIn(SoundName name)
    {
        var plug = Bricks.Click(name);
        var pitch = Exponential((0, 392), (.14, 1047)).WithVibrato(45, depth: .08);
        var hum = Oscillator.WarmSine(seconds: .14, pitch, overtones: .6) * FadeInOut(.01, .06) * .3;
        return plug + hum.Delayed(.07);
    }

    /// <summary>Generates an electric hum that rises while a device charges, and falls when the device is switched off or empty.</summary>
    public static Audio Electric(SoundName name)
    {
        if (name.IsLoop) return CreateElectricLoop();
        bool isFalling = name.HasAny("down", "low", "empty", "off", "stop*", "lowbattery");
        return isFalling ? Glide(startPitch: 523, endPitch: 196) : Glide(startPitch: 262, endPitch: 784);

        static Audio Glide(double startPitch, double endPitch)
        {
            const double Seconds = .9;
            var pitch = Exponential((0, startPitch), (Seconds, endPitch)).WithVibrato(12, depth: .02);
            var hum = Oscillator.WarmSine(Seconds, pitch, overtones: .6) * FadeInOut(.05, .2);
            var endNote = Material.Marimba.Hit(endPitch, hardness: .4) * .6;
            return hum + endNote.Delayed(Seconds * .85);
        }
    }

    static Audio CreateElectricLoop()
    {
        var lowHum = Oscillator.WarmSine(seconds: 2.25, Oscillator.RoundToWholeCycles(262, seconds: 2), overtones: .8);
        var highHum = Oscillator.Sine(2.25, Oscillator.RoundToWholeCycles(393, seconds: 2)) * .4;
        var hum = (lowHum + highHum) * Curve.Constant(.35).WithVibrato(4, depth: .3);
        // Rising notes above the hum make the loop of the charging device less monotonous.
        var notes = Audio.Sequence(8, interval: .25,
            i => Oscillator.WarmSine(seconds: .14, Pitch.FromPentatonicStep(i % 4), overtones: .4) * FadeInOut(.01, .1));
        return (hum + notes * .8).MakeLoop();
    }

    /// <summary>Returns the rotation speed of an engine in hertz, which depends on the vehicle in the sound's name.</summary>
    static double GetRotationSpeed(SoundName name)
    {
        if (name.HasAny("truck", "*truck", "lorry", "digger", "fire*", "bus", "*bus")) return 68;
        if (name.HasAny("tractor", "vintage")) return 58;
        if (name.HasAny("race", "rcrs", "police*", "bike", "motorcycle")) return 112;
        if (name.HasAny("plane", "propeller*", "helicopter", "shuttle*", "rocket")) return 92;
        return name.HasAny("cart", "rover", "electric") ? 130 : 84;
    }

    /// <summary>Returns the frequency at which the volume of an engine changes, in hertz.</summary>
    static double GetThrobFrequency(SoundName name)
    {
        if (name.HasAny("tractor", "vintage")) return 7;
        return name.HasAny("plane", "propeller*") ? 17 : 11;
    }

    /// <summary>Generates the sound of an engine.</summary>
    /// <param name="rotationSpeed">Rotation speed in hertz.</param>
    /// <param name="throb">Frequency of the volume changes, in hertz.</param>
    static Audio CreateMotor(double seconds, Curve rotationSpeed, double throb, SeededRandom random)
    {
        var firing = Oscillator.Saw(seconds, rotationSpeed * 2) * .5 + Oscillator.Square(seconds, rotationSpeed) * .55;
        var rumble = firing.LowPass(rotationSpeed * 8, resonance: 1.1).Saturate(1.4);
        // The resonance of the vehicle's body makes low notes audible on small speakers.
        var body = (rumble.HighPass(200) * .7 + rumble.BandPass(560, resonance: .8) * 1.5) * Curve.Constant(.8)
            .WithVibrato(throb, depth: .4);
        var exhaust = Noise.Pink(seconds, random).BandPass(rotationSpeed * 9, resonance: 1) * Curve.Constant(.16)
            .WithVibrato(throb, depth: .8);
        return body + exhaust;
    }

    /// <summary>Shortens a recorded horn, with a fade-out at its end.</summary>
    static Audio CutOff(Audio horn, double seconds) => horn.CutTo(seconds) * FadeInOut(.01, .06);
}
