using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Recipes for vehicles, sirens and whistles. Engines have most of their energy in the middle frequencies, so that they are audible on
/// small speakers.
/// </summary>
static class Engines
{
    /// <summary>Returns the rotation speed of an engine in hertz, which depends on the vehicle in the sound's name.</summary>
    static double GetPitch(SoundName name)
    {
        if (name.HasAny("truck", "*truck", "lorry", "digger", "fire*", "bus", "*bus")) return 68;
        if (name.HasAny("tractor", "vintage")) return 58;
        if (name.HasAny("race", "rcrs", "police*", "bike", "motorcycle")) return 112;
        if (name.HasAny("plane", "propeller*", "helicopter", "shuttle*", "rocket")) return 92;
        return name.HasAny("cart", "rover", "electric") ? 130 : 84;
    }

    /// <summary>Generates the sound of an engine.</summary>
    /// <param name="turns">Rotation speed in hertz.</param>
    /// <param name="throb">Frequency of the volume changes, in hertz.</param>
    static Audio CreateMotor(double seconds, Curve turns, double throb, SeededRandom random)
    {
        var firing = Oscillator.Saw(seconds, turns * 2) * .5 + Oscillator.Square(seconds, turns) * .55;
        var rumble = firing.LowPass(turns * 8, 1.1).Saturate(1.4);
        // The resonance of the vehicle's body makes low notes audible on small speakers.
        var body = (rumble.HighPass(200) * .7 + rumble.BandPass(560, .8) * 1.5) * ((Curve).8).WithVibrato(throb, .4);
        return body + Noise.Pink(seconds, random).BandPass(turns * 9, 1) * ((Curve).16).WithVibrato(throb, .8);
    }

    /// <summary>Generates a loop of a running engine or, for a tap, a short rev.</summary>
    public static Audio Run(SoundName name)
    {
        if (!name.IsLoop && !name.HasAny("idle", "running", "driving", "engine")) return Rev(name);
        double seconds = 2;
        double pitch = Oscillator.LoopPitch(GetPitch(name), seconds);
        if (name.Has("idle")) pitch = Oscillator.LoopPitch(pitch * .8, seconds);
        double throb = Oscillator.LoopPitch(name.HasAny("tractor", "vintage") ? 7 : name.HasAny("plane", "propeller*") ? 17 : 11, seconds);
        return CreateMotor(seconds + .25, pitch, throb, name.Random).MakeLoop();
    }

    /// <summary>Generates the sound of a knocking diesel engine, for trucks, buses and diggers.</summary>
    public static Audio Diesel(SoundName name)
    {
        const double Beat = 1 / 11.0;
        var motor = Run(name);
        // A seamless loop needs a whole number of knocks.
        int count = (int)Math.Round(motor.Seconds / Beat - (name.IsLoop ? 0 : 1));
        var knocks =
            Audio.Sequence(count, Beat, i => Material.Skin.Hit(i % 2 == 0 ? 420 : 360, .9, .2) + Material.Tin.Hit(1150, .8, .08) * .5);
        var both = Loudness.Normalize(motor, -24) + Loudness.Normalize(knocks, -23);
        return new(both.Samples[..motor.Samples.Length]) { Loops = motor.Loops };
    }

    /// <summary>Generates the sound of a tractor's single-cylinder engine.</summary>
    public static Audio Tractor(SoundName name)
    {
        Audio Tuk(double loud) =>
            (Material.Skin.Hit(330, .8, .35) + Noise.Pink(.06, name.Random).BandPass(950, 1.4) * Decay(.07, .002) * .9)
            * loud;
        if (name.IsLoop)
        {
            var tuks = Audio.Sequence(16, .125, i => Tuk(i % 2 == 0 ? 1 : .75)) + Audio.Silence(2);
            return new(tuks.Samples[..Audio.ToSampleCount(2)]) { Loops = true };
        }
        // The engine speeds up and slows down again.
        return Audio.Mix(Enumerable.Range(0, 11).Select(i => (.105 * i - .03 * Math.Sin(Math.PI * i / 10) * i / 4, Tuk(.6 + .04 * i))));
    }

    /// <summary>Generates the sound of a propeller plane, with two slightly different frequencies that beat against each other.</summary>
    public static Audio Plane(SoundName name)
    {
        double seconds = name.IsLoop ? 2.25 : 1.5;
        double pitch = Oscillator.LoopPitch(name.Has("big") ? 118 : 147, 2);
        var turns = name.IsLoop ? (Curve)pitch : Exponential((0, pitch * .8), (.5, pitch * 1.25), (seconds, pitch));
        var drone = Oscillator.Saw(seconds, turns).BandPass(740, .8)
            + Oscillator.Saw(seconds, turns * ((pitch + 3) / pitch)).BandPass(880, .8)
            + Noise.Pink(seconds, name.Random).BandPass(2100, .7) * ((Curve).3).WithVibrato(Oscillator.LoopPitch(19, 2), .6);
        return name.IsLoop ? drone.MakeLoop() : drone * FadeInOut(.2, .5);
    }

    public static Audio Start(SoundName name)
    {
        double pitch = GetPitch(name);
        var crank = Audio.Sequence(3, .13, i => CreateMotor(.1, pitch * .8, 10, name.Random) * FadeInOut(.02, .04) * .7);
        var turns = Exponential((0, pitch * .7), (.25, pitch * 1.7), (.9, pitch));
        return crank + (CreateMotor(.9, turns, 11, name.Random) * FadeInOut(.03, .25)).Delayed(.4);
    }

    /// <summary>Generates the sound of an engine that revs briefly.</summary>
    public static Audio Rev(SoundName name)
    {
        double pitch = GetPitch(name);
        double seconds = .8 * name.Size;
        return CreateMotor(seconds, Exponential((0, pitch), (seconds * .4, pitch * 2.1), (seconds, pitch * 1.1)), 13,
            name.Random) * FadeInOut(.04, .3);
    }

    public static Audio Stop(SoundName name)
    {
        double pitch = GetPitch(name);
        return CreateMotor(.8, Exponential((0, pitch), (.8, pitch * .4)), 9, name.Random) * FadeInOut(.03, .35)
            + (WaterSounds.Puff(new("puff_small")) * .6).Delayed(.65);
    }

    /// <summary>
    /// Generates the sound of a vehicle that passes by, with a falling pitch. With "in" in its name, the sound stays loud at the end. With
    /// "out", it fades into the distance.
    /// </summary>
    public static Audio Pass(SoundName name)
    {
        double pitch = GetPitch(name);
        double seconds = name.HasAny("fast", "boost", "swoop") ? .9 : 1.5;
        var turns = Exponential((0, pitch * 1.7), (seconds * .4, pitch * 1.6), (seconds * .65, pitch * 1.1), (seconds, pitch));
        var air = Noise.Pink(seconds, name.Random).BandPass(Exponential((0, 500), (seconds / 2, 1300), (seconds, 450)), 1);
        double attack = name.Has("in") ? .62 : name.Has("out") ? .1 : .45;
        return (CreateMotor(seconds, turns, 12, name.Random) + air * .8) * FadeInOut(seconds * attack, seconds * (.9 - attack));
    }

    /// <summary>Generates the sound of a car horn: two short honks.</summary>
    public static Audio Horn(SoundName name)
    {
        var toot = RecordedSound.CreateAudio(name, "car-horn", name.HasAny("race", "rcrs", "police*") ? 1.19 : 1);
        return toot.FollowedBy(toot, .07);
    }

    /// <summary>Generates the sound of a truck's air horn, with a short and a long note.</summary>
    public static Audio AirHorn(SoundName name)
    {
        var horn = RecordedSound.CreateAudio(name, "train-horn", 1.12);
        return Toot(horn, .2).FollowedBy(Toot(horn, .55), .08);
    }

    public static Audio ShipHorn(SoundName name) =>
        RecordedSound.CreateAudio(name, name.Has("ferry") ? "ferry-horn" : "ship-horn", name.Has("boat") ? 1.3 : 1);

    /// <summary>Generates the warning beeps of a reversing vehicle.</summary>
    public static Audio Reversing(SoundName name) =>
        Audio.Sequence(3, .42, _ => Oscillator.WarmSine(.2, 1180, .3) * FadeInOut(.006, .02));

    /// <summary>Generates the sound of a horn with a rubber bulb, for bicycles and carts.</summary>
    public static Audio Bulb(SoundName name)
    {
        Audio Press(double seconds, double from, double to) =>
            Oscillator.Saw(seconds, Exponential((0, from), (seconds, to))).BandPass(1350, 1.1) * FadeInOut(.02, .04);
        return Press(.13, 520, 560).FollowedBy(Press(.24, 410, 350), .05);
    }

    /// <summary>Returns the beginning of a recorded horn, with a fade-out.</summary>
    static Audio Toot(Audio horn, double seconds) => new Audio(horn.Samples[..Audio.ToSampleCount(seconds)]) * FadeInOut(.01, .06);

    /// <summary>Generates the sound of a soft siren with two alternating notes, a fourth apart.</summary>
    public static Audio Siren(SoundName name)
    {
        double lowPitch = Synth.Pitch.FromMidiKey(64);
        double highPitch = Synth.Pitch.FromMidiKey(69);
        var notes = Linear((0, lowPitch), (.48, lowPitch), (.52, highPitch), (.98, highPitch), (1, lowPitch));
        var wail = Oscillator.WarmSine(1, notes, 1.3).LowPass(1800) * .8;
        return name.IsLoop || name.Has("alarm") ? (wail + wail.Delayed(1)).MakeLoop(1) : wail * FadeInOut(.03, .1);
    }

    /// <summary>Generates the sound of a car alarm.</summary>
    public static Audio CarAlarm(SoundName name) => Audio.Sequence(3, .3, _ =>
        Oscillator.Square(.28, Exponential((0, 620), (.14, 1250), (.28, 640))).LowPass(2600) * FadeInOut(.02, .04));

    /// <summary>Generates the sound of tyres or feet that skid on a smooth floor.</summary>
    public static Audio Skid(SoundName name) =>
        Oscillator.Square(.35, Exponential((0, 720), (.1, 820), (.35, 560)).WithVibrato(37, .035)).BandPass(1100,
        .9) * FadeInOut(.03, .15) * .6
        + Noise.Pink(.35, name.Random).BandPass(1500, 1.2) * FadeInOut(.02, .2) * .6;

    /// <summary>Generates the sound of a steam whistle, with a short and a long note. In a tunnel, the whistle has an echo.</summary>
    public static Audio Whistle(SoundName name)
    {
        var pipes = RecordedSound.CreateAudio(name, "steam-whistle", 1.2);
        var call = Toot(pipes, .24).FollowedBy(Toot(pipes, .6), .08);
        return name.HasAny("tunnel") ? (call + (call.LowPass(1200) * .35).Delayed(.45)).Reverb(.4, .6) : call.Reverb(.18);
    }

    /// <summary>Generates the sound of a whistling kettle with a rising pitch.</summary>
    public static Audio Kettle(SoundName name) =>
        (Oscillator.Sine(1.2, Exponential((0, 1500), (.7, 2500), (1.2, 2560)).WithVibrato(23, .01)) * .5
        + Noise.White(1.2, name.Random).BandPass(Exponential((0, 2000), (.7, 3600)), 1.2) * .5) * FadeInOut(.6, .12);

    /// <summary>Generates the sound of a train that passes over a bridge, heard from below.</summary>
    public static Audio Underpass(SoundName name) =>
        (Audio.Sequence(3, .26, _ => Material.Wood.Hit(420, .4, .5) + Material.Wood.Hit(340, .4, .5).Delayed(.09))
            + Noise.Pink(.9, name.Random).BandPass(Exponential((0, 450), (.4, 900), (.9, 400)), 1.2) * FadeInOut(.35,
                .45) * .6).Reverb(.35, .5);

    /// <summary>Generates the sound of a helicopter rotor.</summary>
    public static Audio Rotor(SoundName name)
    {
        double seconds = name.IsLoop ? 2.25 : 1.1 * name.Size;
        var beat = Noise.Pink(seconds, name.Random).LowPass(700) * ((Curve).55).WithVibrato(11.5, .85)
            + CreateMotor(seconds, 92, 11.5, name.Random) * .3;
        return name.IsLoop ? beat.MakeLoop() : beat * FadeInOut(.15, .4);
    }

    /// <summary>Generates the sound of a rocket that takes off or lands: a soft roar with a hum.</summary>
    public static Audio Rocket(SoundName name)
    {
        double seconds = name.IsLoop ? 2.25 : 1.8 * name.Size;
        bool lands = name.HasAny("landing", "down");
        var push = name.IsLoop ? 420 : lands ? Exponential((0, 900), (seconds, 260)) : Exponential((0, 260), (seconds, 1200));
        var roar = Noise.Pink(seconds, name.Random).LowPass(push, .9) + Oscillator.WarmSine(seconds, push * .25, 1) * .25;
        return name.IsLoop ? roar.MakeLoop() : roar * FadeInOut(.2, .7);
    }

    /// <summary>Generates the sound of a plug that snaps in, followed by a short electric hum.</summary>
    public static Audio PlugIn(SoundName name) => Bricks.Click(name)
        + (Oscillator.WarmSine(.14, Exponential((0, 392), (.14, 1047)).WithVibrato(45, .08), .6) * FadeInOut(.01, .06) * .3).Delayed(.07);

    /// <summary>Generates an electric hum that rises while a device charges, and falls when the device is switched off or empty.</summary>
    public static Audio Electric(SoundName name)
    {
        double seconds = name.IsLoop ? 2 : .9;
        bool isFalling = name.HasAny("down", "low", "empty", "off", "stop*", "lowbattery");
        if (name.IsLoop)
        {
            var hum = Oscillator.WarmSine(2.25, Oscillator.LoopPitch(262, 2), .8)
                + Oscillator.Sine(2.25, Oscillator.LoopPitch(393, 2)) * .4;
            // Rising notes above the hum make the loop less monotonous.
            var lights =
                Audio.Sequence(8, .25, i => Oscillator.WarmSine(.14, Synth.Pitch.FromPentatonicStep(i % 4), .4) * FadeInOut(.01, .1));
            return (hum * ((Curve).35).WithVibrato(4, .3) + lights * .8).MakeLoop();
        }
        var path = isFalling ? Exponential((0, 523), (seconds, 196)) : Exponential((0, 262), (seconds, 784));
        return Oscillator.WarmSine(seconds, path.WithVibrato(12, .02), .6) * FadeInOut(.05, .2)
            + (Material.Marimba.Hit(isFalling ? 196 : 784, .4) * .6).Delayed(seconds * .85);
    }
}
