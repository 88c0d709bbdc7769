using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for the sounds of water, foam, mud and rain.</summary>
static class WaterSounds
{
    static readonly Flow tapFlow = new(AirPitch: 850, AirVolume: .45, HissPitch: 3000, HissVolume: .32, DropsPerSecond: 38);
    static readonly Flow sprayFlow = new(AirPitch: 1150, AirVolume: .9, HissPitch: 3600, HissVolume: .4, DropsPerSecond: 20);

    // Bubbles and splashes

    public static Audio Bubbles(SoundName name)
    {
        if (name.HasAny("pop", "ontap"))
            return Bubble(name.Random.Range(500, 800), seconds: .07) + Bricks.Pop(seconds: .04, startPitch: 900, endPitch: 1500) * .3;
        double seconds = name.IsLoop ? 3.25 : .5 * name.Size;
        double bubblesPerSecond = name.IsLoop ? 9 : 14;
        var bubbles = Noise.Grains(seconds - .1, bubblesPerSecond, name.Random, _ =>
            Bubble(name.Random.Range(360, 1050), name.Random.Range(.04, .09)) * name.Random.Range(.4, 1));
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
            Bubble(name.Random.Range(450, 1300), seconds: .05) * (1 - progress));
        return splash + spray + plunge + (drops * .55).Delayed(.06);
    }

    /// <summary>Generates the splat of mud, dough or sauce.</summary>
    public static Audio Splat(SoundName name)
    {
        var mud = Noise.Pink(.22, name.Random).LowPass(Exponential((0, 1900), (.2, 350)), resonance: 1.6) * Decay(.24, attackSeconds: .004);
        var thud = Oscillator.WarmSine(.16, Exponential((0, 420), (.07, 150), (.16, 210))) * Decay(.2) * .7;
        return mud + thud + Drip(new(.14, 330, Volume: .6, Seconds: .08), new(.23, 460, Volume: .4));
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
            _ => Bubble(name.Random.Range(380, 800)) * name.Random.Range(.2, .5));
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
        var flow = isSpray ? sprayFlow : tapFlow;
        if (isRain) flow = flow with { DropsPerSecond = 34, MinDropPitch = 900, MaxDropPitch = 2200 };
        var stream = flow.Generate(seconds: name.IsLoop || isRain ? 3 : .9 * name.Size, name.Random);
        return name.IsLoop ? stream.MakeLoop() : stream * FadeInOut(.12, .3);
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
        return water + Drip(new(.14, 820, Volume: .5), new(.27, 660, Volume: .4), new(.45, 540, Volume: .3));
    }

    /// <summary>Generates the sound of a water tap being opened or, for names with "off", closed, with two last drops.</summary>
    public static Audio Tap(SoundName name)
    {
        var handle = Springs.Squeak(name);
        if (!name.Has("off")) return handle * .25 + (Stream(new("water")) * .8).Delayed(.15);
        var water = Stream(new("water_short")) * .8;
        return water + (handle * .3).Delayed(.3) + Drip(new(.8, 760, Volume: .5), new(1.1, 610, Volume: .4));
    }

    /// <summary>Generates the sound of a flushing toilet.</summary>
    public static Audio Flush(SoundName name)
    {
        var button = Material.Plastic.Hit(560, hardness: .6);
        var waterFrequency = Exponential((0, 400), (.6, 2600), (1.6, 380)).WithVibrato(5, depth: .35);
        var water = Noise.Pink(1.6, name.Random).BandPass(waterFrequency, resonance: 1.1) * FadeInOut(.55, .7);
        var bubbles = Noise.Grains(seconds: 1.5, density: 22, name.Random,
            progress => Bubble(name.Random.Range(300, 800)) * (.6 - .4 * progress));
        var gurgle = Drip(new(1.5, 170, Volume: .9, Seconds: .14), new(1.68, 240, Volume: .7, Seconds: .1));
        return button + water + bubbles + gurgle;
    }

    public static Audio Pee(SoundName name)
    {
        var drops = Noise.Grains(seconds: 1.5, density: 55, name.Random,
            _ => Bubble(name.Random.Range(700, 1500), seconds: .035) * name.Random.Range(.3, .7));
        var trickle = drops + Noise.Pink(1.5, name.Random).BandPass(1100, resonance: 1) * .12;
        return name.IsLoop ? trickle.MakeLoop() : trickle * FadeInOut(.1, .4);
    }

    // Washing

    /// <summary>Generates the sound of a foamy brush scrubbing back and forth.</summary>
    public static Audio Scrub(SoundName name)
    {
        const int StrokeCount = 12;
        const int StrokesWithoutLoop = 4;
        const double StrokeSeconds = .25;
        const double Seconds = StrokeCount * StrokeSeconds;
        var strokes = Audio.Sequence(StrokeCount, StrokeSeconds, i =>
        {
            var frequency = i % 2 == 0 ? Exponential((0, 900), (.24, 1700)) : Exponential((0, 1500), (.24, 800));
            var bristles = FadeInOut(.08, .11).WithVibrato(46, depth: .25);
            return Noise.Pink(.24, name.Random).BandPass(frequency, resonance: 1.3).LowPass(3200) * bristles;
        });
        var foam = Noise.Grains(Seconds - .15, density: 6, name.Random, _ => Bubble(name.Random.Range(600, 1200), seconds: .04) * .3);
        float[] samples = (strokes + foam + Audio.Silence(Seconds)).Samples;
        if (name.IsLoop) return new(samples[..Audio.ToSampleCount(Seconds)]) { Loops = true };
        return new(samples[..Audio.ToSampleCount(StrokesWithoutLoop * StrokeSeconds)]);
    }

    /// <summary>Generates the sound of a short shower, followed by bubbles.</summary>
    public static Audio Rinse(SoundName name)
    {
        var shower = Stream(new("spray_short", name.Take));
        var bubbles = Audio.Sequence(4, interval: .1, i => Bubble(Pitch.FromPentatonicStep(i), seconds: .08) * .6);
        return shower + bubbles.Delayed(.55);
    }

    // Generates the sound of single drops that fall into water.
    static Audio Drip(params Drop[] drops) => Audio.Mix(drops.Select(drop => (drop.Delay, Bubble(drop.Pitch, drop.Seconds) * drop.Volume)));

    /// <summary>Generates the sound of an air bubble under water, whose pitch rises as it comes closer to the surface.</summary>
    static Audio Bubble(double pitch, double seconds = .06)
    {
        var tone = Oscillator.Sine(seconds, Exponential((0, pitch), (seconds, pitch * 1.5)));
        return tone * Decay(seconds * 1.3, attackSeconds: .003) * FadeInOut(.001, seconds * .3);
    }

    /// <summary>Drop that falls into water. Large drops sound lower and longer.</summary>
    /// <param name="Delay">Time from the start of the sound to the drop, in seconds.</param>
    readonly record struct Drop(double Delay, double Pitch, double Volume, double Seconds = .06);

    /// <summary>Kind of running water, whose sound consists of low and high noise and of single drops.</summary>
    sealed record Flow(double AirPitch, double AirVolume, double HissPitch, double HissVolume, double DropsPerSecond)
    {
        public double MinDropPitch { get; init; } = 420;
        public double MaxDropPitch { get; init; } = 1300;

        /// <summary>Generates an even stream, which is slightly longer than the given time so that it can be looped or faded out.</summary>
        public Audio Generate(double seconds, SeededRandom random)
        {
            var air = Noise.Pink(seconds + .25, random).BandPass(Flutter(AirPitch, rate: 2.3, depth: .12), resonance: .8);
            var hiss = Noise.White(seconds + .25, random).BandPass(Flutter(HissPitch, rate: 3.7, depth: .1), resonance: .8);
            var drops = Noise.Grains(seconds + .15, DropsPerSecond, random, _ =>
                Bubble(random.Range(MinDropPitch, MaxDropPitch), seconds: .045) * random.Range(.2, .6));
            return air * AirVolume + hiss * HissVolume + drops;

            Curve Flutter(double pitch, double rate, double depth) =>
                Curve.Constant(pitch).WithVibrato(Oscillator.RoundToWholeCycles(rate, seconds), depth);
        }
    }
}
