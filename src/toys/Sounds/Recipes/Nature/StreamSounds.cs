using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of running water.</summary>
static class StreamSounds
{
    /// <summary>Length of a short burst of running water, in seconds.</summary>
    const double StreamSeconds = .9;
    const double LoopSeconds = 3;

    static readonly WaterFlow tapFlow = new(AirPitch: 850, AirVolume: .45, HissPitch: 3000, HissVolume: .32, DropsPerSecond: 38);
    static readonly WaterFlow sprayFlow = new(AirPitch: 1150, AirVolume: .9, HissPitch: 3600, HissVolume: .4, DropsPerSecond: 20);

    /// <summary>
    /// Generates the sound of running water from a tap, watering can, hose or shower. Sprays, such as a shower, are noisier than the jet of
    /// a tap.
    /// </summary>
    public static Audio Stream(SoundRequest request)
    {
        var flow = FindFlow(request);
        if (request.IsLoop) return flow.Generate(LoopSeconds, request.Random).MakeLoop();
        return Pour(flow, request.Has("rain") ? LoopSeconds : StreamSeconds * request.Size, request.Random);
    }

    /// <summary>Generates a loop of a water jet drumming on a hollow object.</summary>
    public static Audio Drumming(SoundRequest request)
    {
        var jet = Stream(request) * .8;
        var hits = Noise.Grains(seconds: 2.9, density: 46, request.Random, _ =>
            Material.Plastic.Hit(request.Random.Range(380, 760), hardness: .3, decayFactor: .4) * request.Random.Range(.15, .5));
        return (jet + hits).MakeLoop();
    }

    /// <summary>Generates the sound of a hose running dry, with three last drips.</summary>
    public static Audio Dribble(SoundRequest request)
    {
        var water = Noise.Pink(.2, request.Random)
            .BandPass(Glide(1200, 500), resonance: .8) * Decay(.25, attackSeconds: .004);
        return water + WaterTones.Drip(new(.14, 820, Volume: .5), new(.27, 660, Volume: .4), new(.45, 540, Volume: .3));
    }

    /// <summary>Generates the sound of a water tap being turned on.</summary>
    public static Audio OpenTap(SoundRequest request)
    {
        var handle = SqueakSounds.Squeak(request);
        var water = PourFromTap(StreamSeconds, seed: "water");
        return handle * .25 + water.Delayed(.15);
    }

    /// <summary>Generates the sound of a water tap being turned off, with two last drips.</summary>
    public static Audio CloseTap(SoundRequest request)
    {
        var handle = SqueakSounds.Squeak(request);
        var water = PourFromTap(StreamSeconds * .7, seed: "water_short");
        return water + (handle * .3).Delayed(.3) + WaterTones.Drip(new(.8, 760, Volume: .5), new(1.1, 610, Volume: .4));
    }

    /// <summary>Generates the sound of water running from a tap. The same seed always gives the same sound.</summary>
    static Audio PourFromTap(double seconds, string seed) => Pour(tapFlow, seconds, new SoundRequest(seed).Random) * .8;

    /// <summary>Generates the sound of running water that fades in and out.</summary>
    static Audio Pour(WaterFlow flow, double seconds, SeededRandom random) => flow.Generate(seconds, random) * FadeInOut(.12, .3);

    static WaterFlow FindFlow(SoundRequest request)
    {
        bool isSpray = request.HasAny("*hose*", "spray*", "shower*", "waterjet", "quenching", "extinguisher", "splashes");
        var flow = isSpray ? sprayFlow : tapFlow;
        return request.Has("rain") ? flow with { DropsPerSecond = 34, MinDropPitch = 900, MaxDropPitch = 2200 } : flow;
    }
}
