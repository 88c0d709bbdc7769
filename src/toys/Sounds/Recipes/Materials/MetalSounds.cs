using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of metal objects being struck or dropped.</summary>
static class MetalSounds
{
    public static Audio Metal(SoundRequest request) =>
        Material.Tin.Hit(1250 * request.Random.Range(.95, 1.05), hardness: .9, decayFactor: 1.6)
        + Material.Metal.Hit(2900, hardness: .6, decayFactor: .35) * .5;

    /// <summary>Generates the sound of a coin falling onto other coins and spinning.</summary>
    public static Audio Coin(SoundRequest request)
    {
        var fall = Material.Metal.Hit(1950, hardness: .7, decayFactor: .5);
        var bounce = Material.Metal.Hit(2500, hardness: .7, decayFactor: .9) * .9;
        var spin = Audio.Sequence(4, interval: .03, i => Material.Metal.Hit(2900, hardness: .7, decayFactor: .08) * (.35 - .07 * i));
        return fall + bounce.Delayed(.07) + spin.Delayed(.2);
    }

    /// <summary>Generates the sound of a lid spinning on its rim, faster and faster, until it lies flat.</summary>
    public static Audio Lid(SoundRequest request)
    {
        // The lid rattles faster and faster until it rests.
        const double FirstInterval = .13, LastInterval = .022, IntervalFactor = .86;
        var beats = ChangingRhythm.GetBeats(FirstInterval, IntervalFactor).TakeWhile(beat => beat.Interval > LastInterval);
        return Audio.Mix(beats.Select(beat => (beat.Start, Hit(beat.Interval))));

        static Audio Hit(double interval)
        {
            double pitch = 680 + 500 * (FirstInterval - interval);
            double volume = .35 + 4.5 * interval;
            return Material.Tin.Hit(pitch, hardness: .6, decayFactor: .35) * volume;
        }
    }

    /// <summary>Generates the sound of a bucket's handle dropping back.</summary>
    public static Audio Bucket(SoundRequest request)
    {
        var bucket = Material.Tin.Hit(360, hardness: .5, decayFactor: 1.1);
        var handle = Audio.Sequence(3, interval: .06, i => Material.Metal.Hit(1900, hardness: .7, decayFactor: .08) * (.5 - .12 * i));
        return bucket + handle.Delayed(.16);
    }

    public static Audio Pot(SoundRequest request) =>
        Material.Tin.Hit(560, hardness: .7, decayFactor: 2) + (Material.Tin.Hit(840, hardness: .8, decayFactor: 1.3) * .7).Delayed(.2);
}
