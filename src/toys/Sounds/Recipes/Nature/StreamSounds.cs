using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of running water.</summary>
static class StreamSounds
{
    static readonly WaterFlow tapFlow = new(AirPitch: 850, AirVolume: .45, HissPitch: 3000, HissVolume: .32, DropsPerSecond: 38);
    static readonly WaterFlow sprayFlow = new(AirPitch: 1150, AirVolume: .9, HissPitch: 3600, HissVolume: .4, DropsPerSecond: 20);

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
            .BandPass(Glide(1200, 500), resonance: .8) * Decay(.25, attackSeconds: .004);
        return water + WaterTones.Drip(new(.14, 820, Volume: .5), new(.27, 660, Volume: .4), new(.45, 540, Volume: .3));
    }

    /// <summary>Generates the sound of a water tap being opened or, for names with "off", closed, with two last drops.</summary>
    public static Audio Tap(SoundName name)
    {
        var handle = SqueakSounds.Squeak(name);
        if (!name.Has("off")) return handle * .25 + (Stream(new("water")) * .8).Delayed(.15);
        var water = Stream(new("water_short")) * .8;
        return water + (handle * .3).Delayed(.3) + WaterTones.Drip(new(.8, 760, Volume: .5), new(1.1, 610, Volume: .4));
    }
}
