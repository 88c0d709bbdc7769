using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of water, foam, mud, rain, fire and wind.</summary>
static class WaterSounds
{
    // Bubbles and splashes

    public static Audio Bubbles(SoundName name)
    {
        if (name.HasAny("pop", "ontap"))
            return CreateBubble(name.Random.Range(500, 800), seconds: .07) + Bricks.Pop(seconds: .04, startPitch: 900, endPitch: 1500) * .3;
        double seconds = name.IsLoop ? 3.25 : .5 * name.Size;
        double bubblesPerSecond = name.IsLoop ? 9 : 14;
        var bubbles = Noise.Grains(seconds - .1, bubblesPerSecond, name.Random, _ =>
            CreateBubble(name.Random.Range(360, 1050), name.Random.Range(.04, .09)) * name.Random.Range(.4, 1));
        return name.IsLoop ? bubbles.MakeLoop() : bubbles;
    }

    public static Audio Splash(SoundName name)
    {
        double size = name.Size;
        var brightness = Exponential((0, 6000), (.08, 5000 / size), (.45 * size, 700));
        var splash = Noise.Pink(.45 * size, name.Random).LowPass(brightness) * Decay(.5 * size, attackSeconds: .012);
        var spray = Noise.White(.4 * size, name.Random).BandPass(3600, resonance: .9) * FadeInOut(.03, .3 * size) * .2;
        var plunge = Oscillator.Sine(.12, Exponential((0, 260 / size), (.12, 120 / size))) * Decay(.14) * .7;
        var drops = Noise.Grains(.35 * size, density: 26, name.Random, progress =>
            CreateBubble(name.Random.Range(450, 1300), seconds: .05) * (1 - progress));
        return splash + spray + plunge + (drops * .55).Delayed(.06);
    }

    /// <summary>Generates the splat of mud, dough or sauce.</summary>
    public static Audio Splat(SoundName name)
    {
        var mud = Noise.Pink(.22, name.Random).LowPass(Exponential((0, 1900), (.2, 350)), resonance: 1.6) * Decay(.24, attackSeconds: .004);
        var thud = Oscillator.WarmSine(.16, Exponential((0, 420), (.07, 150), (.16, 210))) * Decay(.2) * .7;
        var firstDrop = CreateBubble(330, seconds: .08) * .6;
        var secondDrop = CreateBubble(460, seconds: .06) * .4;
        return mud + thud + firstDrop.Delayed(.14) + secondDrop.Delayed(.23);
    }

    /// <summary>Generates the sound of a full bucket being bumped into, so that the water sloshes back and forth.</summary>
    public static Audio Slosh(SoundName name)
    {
        var bucket = Material.Plastic.Hit(330, hardness: .4) * .5 + Material.Tin.Hit(520, hardness: .4, decayFactor: .5) * .3;
        var waves = Audio.Sequence(2, interval: .19, i =>
        {
            var frequency = i == 0 ? Exponential((0, 500), (.24, 1250)) : Exponential((0, 1000), (.24, 450));
            return Noise.Pink(.24, name.Random).BandPass(frequency, resonance: 1.1) * FadeInOut(.1, .12) * (1 - .3 * i);
        });
        var bubbles = Noise.Grains(seconds: .38, density: 22, name.Random,
            _ => CreateBubble(name.Random.Range(380, 800)) * name.Random.Range(.2, .5));
        return bucket + (waves + bubbles).Delayed(.04);
    }

    // Running water

    /// <summary>
    /// Generates the sound of running water from a tap, a watering can, a hose or a shower. Wide streams contain more noise.
    /// </summary>
    public static Audio Stream(SoundName name)
    {
        bool isSpray = name.HasAny("*hose*", "spray*", "shower*", "waterjet", "quenching", "extinguisher", "splashes");
        bool isRain = name.Has("rain");
        double seconds = name.IsLoop || isRain ? 3 : .9 * name.Size;
        var stream = CreateAir() + CreateHiss() + CreateDrops();
        return name.IsLoop ? stream.MakeLoop() : stream * FadeInOut(.12, .3);

        Audio CreateAir()
        {
            var frequency = Curve.Constant(isSpray ? 1150 : 850).WithVibrato(Oscillator.RoundToWholeCycles(2.3, seconds), depth: .12);
            return Noise.Pink(seconds + .25, name.Random).BandPass(frequency, resonance: .8) * (isSpray ? .9 : .45);
        }

        // Generates the hiss of the water that breaks up into drops.
        Audio CreateHiss()
        {
            var frequency = Curve.Constant(isSpray ? 3600 : 3000).WithVibrato(Oscillator.RoundToWholeCycles(3.7, seconds), depth: .1);
            return Noise.White(seconds + .25, name.Random).BandPass(frequency, resonance: .8) * (isSpray ? .4 : .32);
        }

        Audio CreateDrops()
        {
            double dropsPerSecond = isSpray ? 20 : 38;
            if (isRain) dropsPerSecond = 34;
            double minPitch = isRain ? 900 : 420;
            double maxPitch = isRain ? 2200 : 1300;
            return Noise.Grains(seconds + .15, dropsPerSecond, name.Random, _ =>
                CreateBubble(name.Random.Range(minPitch, maxPitch), seconds: .045) * name.Random.Range(.2, .6));
        }
    }

    /// <summary>Generates a loop of a water jet hitting a hollow object.</summary>
    public static Audio Drumming(SoundName name)
    {
        var jet = Stream(name) * .8;
        var hits = Noise.Grains(seconds: 2.9, density: 46, name.Random, _ =>
            Material.Plastic.Hit(name.Random.Range(380, 760), hardness: .3, decayFactor: .4) * name.Random.Range(.15, .5));
        return (jet + hits).MakeLoop();
    }

    /// <summary>Generates the sound of a hose running dry, ending with three drips.</summary>
    public static Audio Dribble(SoundName name)
    {
        var water = Noise.Pink(.2, name.Random)
            .BandPass(Exponential((0, 1200), (.2, 500)), resonance: .8) * Decay(.25, attackSeconds: .004);
        var firstDrop = CreateBubble(820) * .5;
        var secondDrop = CreateBubble(660) * .4;
        var thirdDrop = CreateBubble(540) * .3;
        return water + firstDrop.Delayed(.14) + secondDrop.Delayed(.27) + thirdDrop.Delayed(.45);
    }

    /// <summary>Generates the sound of a water tap being opened or, for names with "off", closed, with two last drops.</summary>
    public static Audio Tap(SoundName name)
    {
        var handle = Springs.Squeak(name);
        if (!name.Has("off")) return handle * .25 + (Stream(new("water")) * .8).Delayed(.15);
        var water = Stream(new("water_short")) * .8;
        var firstDrop = CreateBubble(760) * .5;
        var secondDrop = CreateBubble(610) * .4;
        return water + (handle * .3).Delayed(.3) + firstDrop.Delayed(.8) + secondDrop.Delayed(1.1);
    }

    /// <summary>Generates the sound of a flushing toilet.</summary>
    public static Audio Flush(SoundName name)
    {
        var button = Material.Plastic.Hit(560, hardness: .6);
        var waterFrequency = Exponential((0, 400), (.6, 2600), (1.6, 380)).WithVibrato(5, depth: .35);
        var water = Noise.Pink(1.6, name.Random).BandPass(waterFrequency, resonance: 1.1) * FadeInOut(.55, .7);
        var bubbles = Noise.Grains(seconds: 1.5, density: 22, name.Random,
            progress => CreateBubble(name.Random.Range(300, 800)) * (.6 - .4 * progress));
        var firstGurgle = CreateBubble(170, seconds: .14) * .9;
        var secondGurgle = CreateBubble(240, seconds: .1) * .7;
        return button + water + bubbles + firstGurgle.Delayed(1.5) + secondGurgle.Delayed(1.68);
    }

    public static Audio Pee(SoundName name)
    {
        var drops = Noise.Grains(seconds: 1.5, density: 55, name.Random,
            _ => CreateBubble(name.Random.Range(700, 1500), seconds: .035) * name.Random.Range(.3, .7));
        var trickle = drops + Noise.Pink(1.5, name.Random).BandPass(1100, resonance: 1) * .12;
        return name.IsLoop ? trickle.MakeLoop() : trickle * FadeInOut(.1, .4);
    }

    // Washing

    /// <summary>Generates the sound of a foamy brush scrubbing back and forth.</summary>
    public static Audio Scrub(SoundName name)
    {
        const int StrokeCount = 12;
        const double StrokeSeconds = .25;
        const double Seconds = StrokeCount * StrokeSeconds;
        var strokes = Audio.Sequence(StrokeCount, StrokeSeconds, i =>
        {
            var frequency = i % 2 == 0 ? Exponential((0, 900), (.24, 1700)) : Exponential((0, 1500), (.24, 800));
            var bristles = FadeInOut(.08, .11).WithVibrato(46, depth: .25);
            return Noise.Pink(.24, name.Random).BandPass(frequency, resonance: 1.3).LowPass(3200) * bristles;
        });
        var foam = Noise.Grains(Seconds - .15, density: 6, name.Random, _ => CreateBubble(name.Random.Range(600, 1200), seconds: .04) * .3);
        float[] samples = (strokes + foam + Audio.Silence(Seconds)).Samples;
        if (name.IsLoop) return new(samples[..Audio.ToSampleCount(Seconds)]) { Loops = true };
        return new(samples[..Audio.ToSampleCount(4 * StrokeSeconds)]);
    }

    /// <summary>Generates the sound of a short shower, followed by bubbles.</summary>
    public static Audio Rinse(SoundName name)
    {
        var shower = Stream(new("spray_short", name.Take));
        var bubbles = Audio.Sequence(4, interval: .1, i => CreateBubble(Pitch.FromPentatonicStep(i), seconds: .08) * .6);
        return shower + bubbles.Delayed(.55);
    }

    // Air and fire

    /// <summary>Generates the sound of a whoopee cushion.</summary>
    public static Audio Fart(SoundName name)
    {
        double seconds = name.Random.Range(.28, .5) * name.Size;
        double basePitch = name.Random.Range(88, 125);
        var glide = Exponential((0, basePitch * 1.15), (seconds * .6, basePitch * .85), (seconds, basePitch * 1.3));
        var pitch = glide.WithVibrato(13, depth: .12).WithVibrato(31, depth: .07);
        var bandFrequency = Exponential((0, 620), (seconds, 420));
        return Oscillator.Saw(seconds, pitch).BandPass(bandFrequency, resonance: 1.1).Saturate(1.6) * FadeInOut(.012, .09);
    }

    public static Audio Fire(SoundName name)
    {
        double seconds = name.IsLoop ? 4.25 : 1.1;
        var crackle = Noise.Grains(seconds - .05, density: 13, name.Random, _ =>
            Material.Wood.Hit(name.Random.Range(600, 1700), hardness: .5, decayFactor: .12) * Math.Pow(name.Random.Next(), 2));
        var glow = Noise.Pink(seconds, name.Random).LowPass(Curve.Constant(380).WithVibrato(.75, depth: .3)) * .6;
        var fire = crackle + glow;
        return name.IsLoop ? fire.MakeLoop() : (fire + Springs.Swish(new("whoosh_big")) * .7) * FadeInOut(.1, .5);
    }

    /// <summary>Generates the sound of a puff of steam, smoke or dust.</summary>
    public static Audio Puff(SoundName name)
    {
        double seconds = .35 * name.Size;
        var frequency = Exponential((0, 1300), (seconds, 600));
        var air = Noise.Pink(seconds, name.Random)
            .BandPass(frequency, resonance: .7) * Decay(seconds * 1.5, attackSeconds: .03) * FadeInOut(.01, .1);
        var pop = Bricks.Pop(seconds: .08, startPitch: 250, endPitch: 420) * .5;
        return air + pop;
    }

    public static Audio Wind(SoundName name)
    {
        var frequency = Curve.Constant(480).WithVibrato(.5, depth: .35).WithVibrato(.25, depth: .2);
        var wind = Noise.Pink(5, name.Random).BandPass(frequency, resonance: 2.2) * Curve.Constant(.8).WithVibrato(.25, depth: .3);
        return name.IsLoop ? wind.MakeLoop(fadeSeconds: 1) : wind * FadeInOut(.8, 1.5);
    }

    /// <summary>Generates the sound of wind for a scene transition with clouds.</summary>
    public static Audio Clouds(SoundName name)
    {
        var frequency = Exponential((0, 420), (.55, 1300), (1.3, 500));
        return Noise.Pink(1.3, name.Random).BandPass(frequency, resonance: 1.6).LowPass(2800) * FadeInOut(.45, .7);
    }

    // Snow and ice

    /// <summary>Generates the sound of a footstep in fresh snow.</summary>
    public static Audio Snow(SoundName name)
    {
        var crystals = Noise.Grains(seconds: .3, density: 170, name.Random, progress =>
        {
            var crystal = Noise.Pink(.012, name.Random)
                .BandPass(name.Random.Range(1500, 3400), resonance: 2.5) * Decay(.015, attackSeconds: .001);
            return crystal * Math.Sin(Math.PI * (.15 + .8 * progress));
        });
        var creak = Noise.Pink(.3, name.Random).BandPass(Exponential((0, 900), (.3, 1700)), resonance: 5) * FadeInOut(.12, .12) * .8;
        return crystals + creak;
    }

    /// <summary>Generates the sound of ice creaking and breaking.</summary>
    public static Audio Ice(SoundName name)
    {
        var cracks = Noise.Grains(seconds: .28, density: 60, name.Random, progress =>
            Material.Glass.Hit(name.Random.Range(1900, 3800), hardness: .9, decayFactor: .09) * (.25 + .6 * progress));
        int step = 6 + (int)(name.Random.Next() * 3);
        var finalBreak = Material.Glass.Hit(Pitch.FromPentatonicStep(step), hardness: .6, decayFactor: .7) * .7;
        return cracks + finalBreak.Delayed(.27);
    }

    /// <summary>Generates the sound of an air bubble under water, whose pitch rises as it comes closer to the surface.</summary>
    static Audio CreateBubble(double pitch, double seconds = .06)
    {
        var tone = Oscillator.Sine(seconds, Exponential((0, pitch), (seconds, pitch * 1.5)));
        return tone * Decay(seconds * 1.3, attackSeconds: .003) * FadeInOut(.001, seconds * .3);
    }
}
