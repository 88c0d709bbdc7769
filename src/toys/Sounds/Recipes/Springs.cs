using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of objects that bounce, squeak, spin or swish.</summary>
static class Springs
{
    public static Audio Pop(SoundName name) =>
        Bricks.Pop(.075 * name.Size, 330 / name.Size, 950 / name.Size * name.Random.Range(.9, 1.1));

    /// <summary>Generates the sound of a tap on a toy: a short wooden note, which is higher in each take.</summary>
    public static Audio Tap(SoundName name) => Material.Marimba.Hit(Pitch.FromPentatonicStep(name.Variant) / name.Size, .35, .35) * .8
        + Bricks.Pop(.06, 380 / name.Size, 820 / name.Size) * .55;

    /// <summary>Generates the sound of a spring that is released: a fast vibrato that fades while the pitch rises.</summary>
    public static Audio Boing(SoundName name)
    {
        double low = Pitch.FromPentatonicStep((name.Number + name.Variant) % 5 - 5) / Math.Sqrt(name.Size);
        double seconds = .55 * name.Size;
        var swing = new Curve(length =>
        {
            var pitch = new float[length];
            for (int i = 0; i < length; i++)
            {
                double t = (double)i / Audio.SampleRate;
                double calm = Math.Exp(-t * 5);
                pitch[i] = (float)(low * (1 + .5 * t / seconds) * (1 + .22 * calm * Math.Sin(Math.Tau * (17 * t + 12 * t * t))));
            }
            return pitch;
        });
        return (Oscillator.WarmSine(seconds, swing, 1) + Oscillator.Sine(seconds, swing * 4.1) * .12) * Decay(seconds * 1.3, .004)
            * FadeInOut(.001, .1);
    }

    public static Audio Jump(SoundName name) =>
        Oscillator.WarmSine(.2 * name.Size, Exponential((0, 260 / name.Size), (.2 * name.Size, (640 + 50 * name.Variant) / name.Size)), .5)
            * FadeInOut(.008, .13)
        + Material.Plastic.Hit(500, .3) * .3;

    public static Audio Ball(SoundName name)
    {
        Audio Bounce(double loud) => (Oscillator.Sine(.14, Exponential((0, 210), (.012, 380), (.14, 300))) * Decay(.16)
            + Material.Skin.Hit(330, .5, .5) * .5) * loud;
        return name.HasAny("catch", "hit") ? Bounce(1) : Bounce(1) + Bounce(.55).Delayed(.26) + Bounce(.3).Delayed(.43);
    }

    /// <summary>Generates the sound of a rubber duck that is squeezed and released.</summary>
    public static Audio Squeak(SoundName name)
    {
        double pitch = name.HasAny("toy", "duck*", "heartbeat") ? 760 : 560;
        Audio Press(double seconds, double bend) =>
            Oscillator.Square(seconds, Exponential((0, pitch), (seconds * .4, pitch * bend), (seconds, pitch * .95)).WithVibrato(34, .02))
            .LowPass(2400, 1.5) * FadeInOut(.015, seconds * .4);
        return Press(.13, 1.35) + (Press(.17, 1.18) * .7).Delayed(.17);
    }

    /// <summary>Generates the sound of a swing with squeaking hinges.</summary>
    public static Audio Swing(SoundName name)
    {
        Audio Hinge(double from, double to) =>
            Oscillator.Saw(.42, Exponential((0, from), (.3, to), (.42, to * .96)).WithVibrato(29, .03)).BandPass(1700,
            1.6) * FadeInOut(.12, .16);
        Audio up = Hinge(310, 470);
        Audio down = Hinge(430, 290) * .85;
        return name.Has("up") == name.Has("down") ? up + down.Delayed(.55) : name.Has("up") ? up : down;
    }

    /// <summary>Generates the sound of a finger that rubs on a balloon.</summary>
    public static Audio Rubber(SoundName name) => Audio.Mix(Enumerable.Range(0, 6).Select(i => (i * .07 + name.Random.Range(0, .015),
        Oscillator.Square(.05, Exponential((0, 700 + 110 * i), (.05, 1050 + 130 * i))).LowPass(4200)
            * FadeInOut(.006, .02) * name.Random.Range(.6, 1))));

    /// <summary>Generates a loop of a hose that is dragged over the ground.</summary>
    public static Audio Drag(SoundName name) => (Noise.Pink(2.25, name.Random).BandPass(((Curve)700).WithVibrato(2, .3), 1.6).LowPass(1700)
        * ((Curve).6).WithVibrato(2, .8).WithVibrato(31, .6)).MakeLoop();

    /// <summary>Generates the sound of a playground slide: a slide whistle over a long rub.</summary>
    public static Audio Slide(SoundName name)
    {
        double seconds = .9 * name.Size;
        return Whistle(seconds, 980, 330) * .6
            + Noise.Pink(seconds, name.Random).BandPass(Exponential((0, 1500), (seconds, 600)), .9) * FadeInOut(.1, .2) * .5;
    }

    public static Audio Rise(SoundName name) => Whistle(.8 * name.Size, 360, 980);

    public static Audio Fall(SoundName name) => Whistle(.8 * name.Size, 1050, 280);

    static Audio Whistle(double seconds, double from, double to) =>
        Oscillator.WarmSine(seconds, Exponential((0, from), (.1 * seconds, from), (seconds, to)).WithVibrato(7, .012),
        .35) * FadeInOut(.04, .12);

    /// <summary>Generates the swish of a moving object. Small objects have a short, high swish.</summary>
    public static Audio Swish(SoundName name)
    {
        double seconds = .32 * name.Size;
        bool isLeaving = name.HasAny("out", "close", "disappear", "away", "down");
        var path = isLeaving ? Exponential((0, 1700), (seconds, 380)) : Exponential((0, 420), (seconds * .6, 1900), (seconds, 1100));
        // Mix of broadband noise and a narrow band, which makes the movement audible.
        return (Noise.Pink(seconds, name.Random).BandPass(path, 1.2) + Noise.Pink(seconds, name.Random).BandPass(path * .8, 6) * .9)
            * FadeInOut(seconds * .45, seconds * .5);
    }

    /// <summary>Generates the sound of a spinning flower, flag or sign: ticks that slow down, or a steady loop.</summary>
    public static Audio Spin(SoundName name)
    {
        if (name.IsLoop)
        {
            var steadyTicks = Audio.Sequence(16, .125, i => Material.Wood.Hit(i % 4 == 0 ? 700 : 560, .35, .3)) + Audio.Silence(2);
            return new(steadyTicks.Samples[..Audio.ToSampleCount(2)]) { Loops = true };
        }
        var ticks = new List<(double, Audio)>();
        int step = 7;
        for (double at = 0, gap = .045; at < .8 * name.Size; at += gap, gap *= 1.13, step--)
            ticks.Add((at, Material.Marimba.Hit(Pitch.FromPentatonicStep(Math.Max(step, -4)), .35, .35) * (.9 - at * .6)));
        return Audio.Mix(ticks) + Noise.Pink(.5, name.Random).BandPass(Exponential((0, 1400), (.5, 500)), 1.2) * FadeInOut(.03, .4) * .35;
    }

    /// <summary>Generates the sound of an air pump: three strokes with a rising pitch.</summary>
    public static Audio Inflate(SoundName name) => Audio.Mix(Enumerable.Range(0, 3).Select(i => (i * .24,
        Noise.Pink(.19, name.Random).BandPass(Exponential((0, 700 + 200 * i), (.19, 1500 + 250 * i)), 1.5) * FadeInOut(.04, .08)
        + Oscillator.WarmSine(.19, Exponential((0, 250 * Math.Pow(1.25, i)), (.19, 330 * Math.Pow(1.25, i)))) * FadeInOut(.03,
            .08) * .35)));

    /// <summary>Generates the sound of cloth, such as a towel or a curtain: two soft rubs.</summary>
    public static Audio Cloth(SoundName name)
    {
        Audio Rub(double to) => Noise.Pink(.16, name.Random).BandPass(Exponential((0, 800), (.16, to)), .9) * FadeInOut(.06, .08);
        return Rub(1500) + (Rub(600) * .8).Delayed(.17);
    }

    /// <summary>Generates the sound of an umbrella that opens.</summary>
    public static Audio Unfold(SoundName name) =>
        Noise.Pink(.2, name.Random).BandPass(Exponential((0, 700), (.2, 1900)), 1.4) * FadeInOut(.1, .03) * .6
        + (Material.Skin.Hit(430, .6, .6)
            + Noise.Pink(.14, name.Random).LowPass(Exponential((0, 3000), (.14, 600))) * Decay(.15, .003)).Delayed(.2)
        + (Material.Tin.Hit(1900, .6, .12) * .4).Delayed(.24);

    /// <summary>Generates the sound of rustling leaves, hay or seeds.</summary>
    public static Audio Rustle(SoundName name) => Noise.Grains(.45 * name.Size, 45, name.Random, at =>
        Noise.Pink(.035, name.Random).BandPass(name.Random.Range(1000, 2500), 1.8) * Decay(.05, .006)
            * Math.Sin(Math.PI * Math.Clamp(at + .08, 0, 1)));

    /// <summary>Generates the sound of wrapping paper that is torn.</summary>
    public static Audio Tear(SoundName name) => Noise.Grains(.5, 130, name.Random, at => Noise.Pink(.016, name.Random)
            .BandPass((900 + 1700 * at) * name.Random.Range(.8, 1.25), 1.5) * Decay(.02, .001) * name.Random.Range(.3, 1))
        + Noise.Pink(.5, name.Random).BandPass(Exponential((0, 800), (.5, 2600)), 1.6) * FadeInOut(.04, .03) * .3
            + (Rustle(name) * .6).Delayed(.44);

    /// <summary>Generates the sound of a full bag that is lifted.</summary>
    public static Audio Bag(SoundName name) => Rustle(name)
        + (Material.Plastic.Hit(430, .4) * .3 + (Material.Plastic.Hit(560, .4) * .25).Delayed(.05)).Delayed(.2);

    /// <summary>Generates the sound of long blades that spin and slow down.</summary>
    public static Audio Blades(SoundName name) => Audio.Mix(Enumerable.Range(0, 7).Select(i => (i * (.13 + .012 * i),
        Noise.Pink(.22, name.Random).BandPass(Exponential((0, 1200 - 70 * i), (.22, 650 - 35 * i)), 2.2) * FadeInOut(.08,
        .12) * (1 - .1 * i))));
}
