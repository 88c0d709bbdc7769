using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of water, foam, mud, rain, fire and wind.</summary>
static class WaterSounds
{
    /// <summary>Generates the sound of an air bubble under water, whose pitch rises as it comes closer to the surface.</summary>
    static Audio Drop(double pitch, double seconds = .06) =>
        Oscillator.Sine(seconds, Exponential((0, pitch), (seconds, pitch * 1.5))) * Decay(seconds * 1.3, .003) * FadeInOut(.001,
        seconds * .3);

    public static Audio Bubbles(SoundName name)
    {
        if (name.HasAny("pop", "ontap")) return Drop(name.Random.Range(500, 800), .07) + Bricks.Pop(.04, 900, 1500) * .3;
        double seconds = name.IsLoop ? 3.25 : .5 * name.Size;
        var bubbles = Noise.Grains(seconds - .1, name.IsLoop ? 9 : 14, name.Random, _ =>
            Drop(name.Random.Range(360, 1050), name.Random.Range(.04, .09)) * name.Random.Range(.4, 1));
        return name.IsLoop ? bubbles.MakeLoop() : bubbles;
    }

    public static Audio Splash(SoundName name)
    {
        double size = name.Size;
        var brightness = Exponential((0, 6000), (.08, 5000 / size), (.45 * size, 700));
        return Noise.Pink(.45 * size, name.Random).LowPass(brightness) * Decay(.5 * size, .012)
            + Noise.White(.4 * size, name.Random).BandPass(3600, .9) * FadeInOut(.03, .3 * size) * .2
            + Oscillator.Sine(.12, Exponential((0, 260 / size), (.12, 120 / size))) * Decay(.14) * .7
            + (Noise.Grains(.35 * size, 26, name.Random, at => Drop(name.Random.Range(450, 1300), .05) * (1 - at)) * .55).Delayed(.06);
    }

    /// <summary>Generates the splat of mud, dough or sauce.</summary>
    public static Audio Splat(SoundName name) =>
        Noise.Pink(.22, name.Random).LowPass(Exponential((0, 1900), (.2, 350)), 1.6) * Decay(.24, .004)
            + Oscillator.WarmSine(.16, Exponential((0, 420), (.07, 150), (.16, 210))) * Decay(.2) * .7
        + (Drop(330, .08) * .6).Delayed(.14) + (Drop(460, .06) * .4).Delayed(.23);

    /// <summary>
    /// Generates the sound of running water from a tap, a watering can, a hose or a shower. Wide streams contain more noise.
    /// </summary>
    public static Audio Stream(SoundName name)
    {
        bool isWide = name.HasAny("*hose*", "spray*", "shower*", "waterjet", "quenching", "extinguisher", "splashes");
        bool isRain = name.Has("rain");
        double seconds = name.IsLoop || isRain ? 3 : .9 * name.Size;
        double bandFrequency = isWide ? 1150 : 850;
        double dropsPerSecond = isRain ? 34 : isWide ? 20 : 38;
        var path = ((Curve)bandFrequency).WithVibrato(Oscillator.LoopPitch(2.3, seconds), .12);
        var air = Noise.Pink(seconds + .25, name.Random).BandPass(path, .8) * (isWide ? .9 : .45);
        // The hiss comes from the water that breaks up into drops.
        var spray = Noise.White(seconds + .25, name.Random)
            .BandPass(((Curve)(isWide ? 3600 : 3000)).WithVibrato(Oscillator.LoopPitch(3.7, seconds), .1), .8) * (isWide ? .4 : .32);
        var stream = air + spray + Noise.Grains(seconds + .15, dropsPerSecond, name.Random, _ =>
            Drop(name.Random.Range(isRain ? 900 : 420, isRain ? 2200 : 1300), .045) * name.Random.Range(.2, .6));
        return name.IsLoop ? stream.MakeLoop() : stream * FadeInOut(.12, .3);
    }

    /// <summary>Generates a loop of a water jet that hits a hollow object.</summary>
    public static Audio Drumming(SoundName name) => (Stream(name) * .8
        + Noise.Grains(2.9, 46, name.Random, _ => Material.Plastic.Hit(name.Random.Range(380, 760), .3, .4) * name.Random.Range(.15, .5)))
            .MakeLoop();

    /// <summary>Generates the sound of the last water from a hose, with three drops.</summary>
    public static Audio Dribble(SoundName name) =>
        Noise.Pink(.2, name.Random).BandPass(Exponential((0, 1200), (.2, 500)), .8) * Decay(.25, .004)
        + (Drop(820) * .5).Delayed(.14) + (Drop(660) * .4).Delayed(.27) + (Drop(540) * .3).Delayed(.45);

    /// <summary>Generates the sound of a full bucket that is bumped into, so that the water sloshes back and forth.</summary>
    public static Audio Slosh(SoundName name) => Material.Plastic.Hit(330, .4) * .5 + Material.Tin.Hit(520, .4, .5) * .3
        + (Audio.Sequence(2, .19, i => Noise.Pink(.24, name.Random)
            .BandPass(i == 0 ? Exponential((0, 500), (.24, 1250)) : Exponential((0, 1000), (.24, 450)), 1.1) * FadeInOut(.1,
                .12) * (1 - .3 * i))
        + Noise.Grains(.38, 22, name.Random, _ => Drop(name.Random.Range(380, 800)) * name.Random.Range(.2, .5))).Delayed(.04);

    /// <summary>Generates the sound of a water tap that is opened or, for names with "off", closed, with two last drops.</summary>
    public static Audio Tap(SoundName name) => name.Has("off")
        ? Stream(new("water_short")) * .8 + (Springs.Squeak(name) * .3).Delayed(.3) + (Drop(760) * .5).Delayed(.8)
            + (Drop(610) * .4).Delayed(1.1)
        : Springs.Squeak(name) * .25 + (Stream(new("water")) * .8).Delayed(.15);

    /// <summary>Generates the sound of a flushing toilet.</summary>
    public static Audio Flush(SoundName name) => Material.Plastic.Hit(560, .6)
        + Noise.Pink(1.6, name.Random).BandPass(Exponential((0, 400), (.6, 2600), (1.6, 380)).WithVibrato(5, .35), 1.1) * FadeInOut(.55, .7)
        + Noise.Grains(1.5, 22, name.Random, at => Drop(name.Random.Range(300, 800)) * (.6 - .4 * at)) + (Drop(170, .14) * .9).Delayed(1.5)
            + (Drop(240, .1) * .7).Delayed(1.68);

    public static Audio Pee(SoundName name)
    {
        var trickle = Noise.Grains(1.5, 55, name.Random, _ => Drop(name.Random.Range(700, 1500), .035) * name.Random.Range(.3, .7))
            + Noise.Pink(1.5, name.Random).BandPass(1100, 1) * .12;
        return name.IsLoop ? trickle.MakeLoop() : trickle * FadeInOut(.1, .4);
    }

    /// <summary>Generates the sound of a whoopee cushion.</summary>
    public static Audio Fart(SoundName name)
    {
        double seconds = name.Random.Range(.28, .5) * name.Size;
        double pitch = name.Random.Range(88, 125);
        var flap = Exponential((0, pitch * 1.15), (seconds * .6, pitch * .85), (seconds, pitch * 1.3)).WithVibrato(13,
            .12).WithVibrato(31, .07);
        return Oscillator.Saw(seconds, flap).BandPass(Exponential((0, 620), (seconds, 420)), 1.1).Saturate(1.6) * FadeInOut(.012, .09);
    }

    public static Audio Fire(SoundName name)
    {
        double seconds = name.IsLoop ? 4.25 : 1.1;
        var crackle = Noise.Grains(seconds - .05, 13, name.Random, _ =>
            Material.Wood.Hit(name.Random.Range(600, 1700), .5, .12) * Math.Pow(name.Random.Next(), 2));
        var glow = Noise.Pink(seconds, name.Random).LowPass(((Curve)380).WithVibrato(.75, .3)) * .6;
        return name.IsLoop ? (crackle + glow).MakeLoop() : (crackle + glow + Springs.Swish(new("whoosh_big")) * .7) * FadeInOut(.1, .5);
    }

    /// <summary>Generates the sound of a puff of steam, smoke or dust.</summary>
    public static Audio Puff(SoundName name)
    {
        double seconds = .35 * name.Size;
        return Noise.Pink(seconds, name.Random).BandPass(Exponential((0, 1300), (seconds, 600)), .7) * Decay(seconds * 1.5,
            .03) * FadeInOut(.01, .1)
            + Bricks.Pop(.08, 250, 420) * .5;
    }

    public static Audio Wind(SoundName name)
    {
        var wind = Noise.Pink(5, name.Random).BandPass(((Curve)480).WithVibrato(.5, .35).WithVibrato(.25, .2),
            2.2) * ((Curve).8).WithVibrato(.25, .3);
        return name.IsLoop ? wind.MakeLoop(1) : wind * FadeInOut(.8, 1.5);
    }

    /// <summary>Generates the sound of a footstep in fresh snow.</summary>
    public static Audio Snow(SoundName name) => Noise.Grains(.3, 170, name.Random, at =>
        Noise.Pink(.012, name.Random).BandPass(name.Random.Range(1500, 3400), 2.5) * Decay(.015, .001)
            * Math.Sin(Math.PI * (.15 + .8 * at)))
        + Noise.Pink(.3, name.Random).BandPass(Exponential((0, 900), (.3, 1700)), 5) * FadeInOut(.12, .12) * .8;

    /// <summary>Generates the sound of ice that creaks and breaks.</summary>
    public static Audio Ice(SoundName name) =>
        Noise.Grains(.28, 60, name.Random, at => Material.Glass.Hit(name.Random.Range(1900, 3800), .9, .09) * (.25 + .6 * at))
        + (Material.Glass.Hit(Pitch.FromPentatonicStep(6 + (int)(name.Random.Next() * 3)), .6, .7) * .7).Delayed(.27);

    /// <summary>Generates the sound of a foamy brush that scrubs back and forth.</summary>
    public static Audio Scrub(SoundName name)
    {
        const double Stroke = .25;
        const double Seconds = 12 * Stroke;
        var strokes = Audio.Sequence(12, Stroke, i => Noise.Pink(.24, name.Random)
            .BandPass(i % 2 == 0 ? Exponential((0, 900), (.24, 1700)) : Exponential((0, 1500), (.24, 800)), 1.3).LowPass(3200)
            * FadeInOut(.08, .11).WithVibrato(46, .25));
        var foam = Noise.Grains(Seconds - .15, 6, name.Random, _ => Drop(name.Random.Range(600, 1200), .04) * .3);
        var scrub = (strokes + foam + Audio.Silence(Seconds)).Samples;
        return name.IsLoop ? new(scrub[..Audio.ToSampleCount(Seconds)]) { Loops = true } : new(scrub[..Audio.ToSampleCount(4 * Stroke)]);
    }

    /// <summary>Generates the sound of a short shower, followed by bubbles.</summary>
    public static Audio Rinse(SoundName name) =>
        Stream(new("spray_short", name.Variant)) + Audio.Sequence(4, .1, i => Drop(Pitch.FromPentatonicStep(i), .08) * .6).Delayed(.55);

    /// <summary>Generates the sound of wind for a scene transition with clouds.</summary>
    public static Audio Clouds(SoundName name) =>
        Noise.Pink(1.3, name.Random).BandPass(Exponential((0, 420), (.55, 1300), (1.3, 500)), 1.6).LowPass(2800) * FadeInOut(.45, .7);
}
