using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of objects that bounce, squeak, spin or swish.</summary>
static class Springs
{
    // Taps, jumps and bounces

    public static Audio Pop(SoundName name) =>
        Bricks.Pop(seconds: .075 * name.Size, startPitch: 330 / name.Size, endPitch: 950 / name.Size * name.Random.Range(.9, 1.1));

    /// <summary>Generates the sound of a tap on a toy: a short wooden note, which is higher in each take.</summary>
    public static Audio Tap(SoundName name)
    {
        var note = Material.Marimba.Hit(Pitch.FromPentatonicStep(name.Take) / name.Size, hardness: .35, decayFactor: .35) * .8;
        var pop = Bricks.Pop(seconds: .06, startPitch: 380 / name.Size, endPitch: 820 / name.Size) * .55;
        return note + pop;
    }

    /// <summary>Generates the sound of a spring being released: a fast vibrato that fades while the pitch rises.</summary>
    public static Audio Boing(SoundName name)
    {
        double basePitch = Pitch.FromPentatonicStep((name.Number + name.Take) % 5 - 5) / Math.Sqrt(name.Size);
        double seconds = .55 * name.Size;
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
                double vibrato = 1 + .22 * Math.Exp(-t * 5) * Math.Sin(Math.Tau * (17 * t + 12 * t * t));
                values[i] = (float)(basePitch * rise * vibrato);
            }
            return values;
        }
    }

    public static Audio Jump(SoundName name)
    {
        double seconds = .2 * name.Size;
        var pitch = Exponential((0, 260 / name.Size), (seconds, (640 + 50 * name.Take) / name.Size));
        var leap = Oscillator.WarmSine(seconds, pitch, overtones: .5) * FadeInOut(.008, .13);
        var takeOff = Material.Plastic.Hit(500, hardness: .3) * .3;
        return leap + takeOff;
    }

    public static Audio Ball(SoundName name)
    {
        if (name.HasAny("catch", "hit")) return Bounce(1);
        return Bounce(1) + Bounce(.55).Delayed(.26) + Bounce(.3).Delayed(.43);

        static Audio Bounce(double loudness)
        {
            var air = Oscillator.Sine(.14, Exponential((0, 210), (.012, 380), (.14, 300))) * Decay(.16);
            var skin = Material.Skin.Hit(330, hardness: .5, decayFactor: .5) * .5;
            return (air + skin) * loudness;
        }
    }

    // Squeaks

    /// <summary>Generates the sound of a rubber duck being squeezed and released.</summary>
    public static Audio Squeak(SoundName name)
    {
        double basePitch = name.HasAny("toy", "duck*", "heartbeat") ? 760 : 560;
        return Squeeze(seconds: .13, 1.35) + (Squeeze(seconds: .17, 1.18) * .7).Delayed(.17);

        Audio Squeeze(double seconds, double bend)
        {
            var pitch = Exponential((0, basePitch), (seconds * .4, basePitch * bend), (seconds, basePitch * .95))
                .WithVibrato(34, depth: .02);
            return Oscillator.Square(seconds, pitch).LowPass(2400, resonance: 1.5) * FadeInOut(.015, seconds * .4);
        }
    }

    /// <summary>Generates the sound of a swing with squeaking hinges.</summary>
    public static Audio Swing(SoundName name)
    {
        Audio up = Creak(startPitch: 310, endPitch: 470);
        Audio down = Creak(startPitch: 430, endPitch: 290) * .85;
        if (name.Has("up") == name.Has("down")) return up + down.Delayed(.55);
        return name.Has("up") ? up : down;

        static Audio Creak(double startPitch, double endPitch)
        {
            var pitch = Exponential((0, startPitch), (.3, endPitch), (.42, endPitch * .96)).WithVibrato(29, depth: .03);
            return Oscillator.Saw(.42, pitch).BandPass(1700, resonance: 1.6) * FadeInOut(.12, .16);
        }
    }

    /// <summary>Generates the sound of a finger rubbing on a balloon.</summary>
    public static Audio BalloonSqueak(SoundName name)
    {
        return Audio.Mix(Enumerable.Range(0, 6).Select(i => (i * .07 + name.Random.Range(0, .015), Rub(i))));

        Audio Rub(int i)
        {
            var pitch = Exponential((0, 700 + 110 * i), (.05, 1050 + 130 * i));
            return Oscillator.Square(.05, pitch).LowPass(4200) * FadeInOut(.006, .02) * name.Random.Range(.6, 1);
        }
    }

    // Slides and flights

    /// <summary>Generates a loop of a hose being dragged over the ground.</summary>
    public static Audio Drag(SoundName name)
    {
        var frequency = Curve.Constant(700).WithVibrato(2, depth: .3);
        var volume = Curve.Constant(.6).WithVibrato(2, depth: .8).WithVibrato(31, depth: .6);
        return (Noise.Pink(2.25, name.Random).BandPass(frequency, resonance: 1.6).LowPass(1700) * volume).MakeLoop();
    }

    /// <summary>Generates the sound of a playground slide: a slide whistle over a long rub.</summary>
    public static Audio Slide(SoundName name)
    {
        double seconds = .9 * name.Size;
        var whistle = SlideWhistle(seconds, startPitch: 980, endPitch: 330) * .6;
        var rub = Noise.Pink(seconds, name.Random).BandPass(Exponential((0, 1500), (seconds, 600)), resonance: .9) * FadeInOut(.1, .2) * .5;
        return whistle + rub;
    }

    public static Audio Rise(SoundName name) => SlideWhistle(.8 * name.Size, startPitch: 360, endPitch: 980);

    public static Audio Fall(SoundName name) => SlideWhistle(.8 * name.Size, startPitch: 1050, endPitch: 280);

    /// <summary>Generates the swish of a moving object. Small objects have a short, high swish.</summary>
    public static Audio Swish(SoundName name)
    {
        double seconds = .32 * name.Size;
        bool isLeaving = name.HasAny("out", "close", "disappear", "away", "down");
        var frequency = isLeaving
            ? Exponential((0, 1700), (seconds, 380))
            : Exponential((0, 420), (seconds * .6, 1900), (seconds, 1100));
        var air = Noise.Pink(seconds, name.Random).BandPass(frequency, resonance: 1.2);
        // The narrow band of the noise makes the movement audible.
        var narrowBand = Noise.Pink(seconds, name.Random).BandPass(frequency * .8, resonance: 6) * .9;
        return (air + narrowBand) * FadeInOut(seconds * .45, seconds * .5);
    }

    // Rotation and air

    // Generates the ticks of a wheel that slows down. Their pitch falls.
    static Audio CreateSlowingTicks(double seconds)
    {
        const double FirstInterval = .045, SlowDownFactor = 1.13;
        const int HighestStep = 7, LowestStep = -4;
        var ticks = new List<(double, Audio)>();
        double start = 0;
        double interval = FirstInterval;
        for (int step = HighestStep; start < seconds; step--)
        {
            double pitch = Pitch.FromPentatonicStep(Math.Max(step, LowestStep));
            double volume = .9 - start * .6;
            ticks.Add((start, Material.Marimba.Hit(pitch, hardness: .35, decayFactor: .35) * volume));
            start += interval;
            interval *= SlowDownFactor;
        }
        return Audio.Mix(ticks);
    }

    /// <summary>Generates the sound of a spinning flower, flag or sign: ticks that slow down, or a steady loop.</summary>
    public static Audio Spin(SoundName name)
    {
        if (name.IsLoop)
        {
            var steadyTicks = Audio.Sequence(16, interval: .125,
                i => Material.Wood.Hit(i % 4 == 0 ? 700 : 560, hardness: .35, decayFactor: .3)) + Audio.Silence(2);
            return new(steadyTicks.Samples[..Audio.ToSampleCount(2)]) { Loops = true };
        }
        var air = Noise.Pink(.5, name.Random).BandPass(Exponential((0, 1400), (.5, 500)), resonance: 1.2) * FadeInOut(.03, .4) * .35;
        return CreateSlowingTicks(seconds: .8 * name.Size) + air;
    }

    /// <summary>Generates the sound of long blades spinning and slowing down.</summary>
    public static Audio Blades(SoundName name)
    {
        return Audio.Mix(Enumerable.Range(0, 7).Select(i => (i * (.13 + .012 * i), Pass(i))));

        Audio Pass(int blade)
        {
            var frequency = Exponential((0, 1200 - 70 * blade), (.22, 650 - 35 * blade));
            return Noise.Pink(.22, name.Random).BandPass(frequency, resonance: 2.2) * FadeInOut(.08, .12) * (1 - .1 * blade);
        }
    }

    /// <summary>Generates the sound of an air pump: three strokes with a rising pitch.</summary>
    public static Audio Inflate(SoundName name) => Audio.Sequence(3, interval: .24, i =>
    {
        var airFrequency = Exponential((0, 700 + 200 * i), (.19, 1500 + 250 * i));
        var air = Noise.Pink(.19, name.Random).BandPass(airFrequency, resonance: 1.5) * FadeInOut(.04, .08);
        var balloonPitch = Exponential((0, 250 * Math.Pow(1.25, i)), (.19, 330 * Math.Pow(1.25, i)));
        var balloon = Oscillator.WarmSine(.19, balloonPitch) * FadeInOut(.03, .08) * .35;
        return air + balloon;
    });

    // Cloth, paper and leaves

    /// <summary>Generates the sound of cloth, such as a towel or a curtain: two soft rubs.</summary>
    public static Audio Cloth(SoundName name)
    {
        return Rub(1500) + (Rub(600) * .8).Delayed(.17);

        Audio Rub(double endFrequency) =>
            Noise.Pink(.16, name.Random).BandPass(Exponential((0, 800), (.16, endFrequency)), resonance: .9) * FadeInOut(.06, .08);
    }

    /// <summary>Generates the sound of an umbrella opening.</summary>
    public static Audio Unfold(SoundName name)
    {
        var slide = Noise.Pink(.2, name.Random).BandPass(Exponential((0, 700), (.2, 1900)), resonance: 1.4) * FadeInOut(.1, .03) * .6;
        var air = Noise.Pink(.14, name.Random).LowPass(Exponential((0, 3000), (.14, 600))) * Decay(.15, attackSeconds: .003);
        var cloth = Material.Skin.Hit(430, hardness: .6, decayFactor: .6) + air;
        var catchClick = Material.Tin.Hit(1900, hardness: .6, decayFactor: .12) * .4;
        return slide + cloth.Delayed(.2) + catchClick.Delayed(.24);
    }

    /// <summary>Generates the sound of rustling leaves, hay or seeds.</summary>
    public static Audio Rustle(SoundName name) => Noise.Grains(.45 * name.Size, density: 45, name.Random, progress =>
    {
        var leaf = Noise.Pink(.035, name.Random).BandPass(name.Random.Range(1000, 2500), resonance: 1.8) * Decay(.05, attackSeconds: .006);
        return leaf * Math.Sin(Math.PI * Math.Clamp(progress + .08, 0, 1));
    });

    /// <summary>Generates the sound of wrapping paper being torn.</summary>
    public static Audio Tear(SoundName name)
    {
        var fibres = Noise.Grains(seconds: .5, density: 130, name.Random, TearFibre);
        var rip = Noise.Pink(.5, name.Random).BandPass(Exponential((0, 800), (.5, 2600)), resonance: 1.6) * FadeInOut(.04, .03) * .3;
        var rustle = Rustle(name) * .6;
        return fibres + rip + rustle.Delayed(.44);

        Audio TearFibre(double progress)
        {
            var fibre = Noise.Pink(.016, name.Random);
            double frequency = (900 + 1700 * progress) * name.Random.Range(.8, 1.25);
            return fibre.BandPass(frequency, resonance: 1.5) * Decay(.02, attackSeconds: .001) * name.Random.Range(.3, 1);
        }
    }

    /// <summary>Generates the sound of a full bag being lifted.</summary>
    public static Audio Bag(SoundName name)
    {
        var bag = Rustle(name);
        var contents = Material.Plastic.Hit(430, hardness: .4) * .3 + (Material.Plastic.Hit(560, hardness: .4) * .25).Delayed(.05);
        return bag + contents.Delayed(.2);
    }

    static Audio SlideWhistle(double seconds, double startPitch, double endPitch)
    {
        var pitch = Exponential((0, startPitch), (.1 * seconds, startPitch), (seconds, endPitch)).WithVibrato(7, depth: .012);
        return Oscillator.WarmSine(seconds, pitch, overtones: .35) * FadeInOut(.04, .12);
    }
}
