using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of flocks of birds, and of flapping wings.</summary>
static class FlockSounds
{
    public static Audio Wings(SoundRequest request)
    {
        int count = request.IsLoop ? 17 : 5;
        var flaps = Audio.Sequence(count, interval: .125,
            i => Noise.Pink(.1, request.Random).LowPass(i % 2 == 0 ? 1100 : 750) * FadeInOut(.03, .06));
        return request.IsLoop ? flaps.CutTo(2.1).MakeLoop(fadeSeconds: .1) : flaps;
    }

    /// <summary>Generates the sound of a flock of small birds taking off together.</summary>
    public static Audio Flock(SoundRequest request)
    {
        var wings = Wings(request);
        var moreWings = Wings(request) * .7;
        var song = BirdSounds.Song(request) * .6;
        var moreSong = BirdSounds.Song(request) * .4;
        return wings + moreWings.Delayed(.19) + song.Delayed(.05) + moreSong.Delayed(.42);
    }

    /// <summary>Generates the sound of a forest with a cuckoo, a woodpecker and small birds.</summary>
    public static Audio Forest(SoundRequest request)
    {
        var cuckoo = Coo(79, seconds: .16) + Coo(76, seconds: .28).Delayed(.27);
        var woodpecker = Audio.Sequence(9, interval: .055, i => Material.Wood.Hit(820, hardness: .4, decayFactor: .15) * (.5 - .04 * i));
        var smallBirds = BirdSounds.Song(request) * .5;
        return (smallBirds + cuckoo.Delayed(.5) + (cuckoo * .7).Delayed(1.4) + woodpecker.Delayed(2.2)).Reverb(amount: .35, seconds: .6);

        static Audio Coo(int key, double seconds) =>
            Oscillator.WarmSine(seconds, Pitch.FromMidiKey(key), overtones: .2) * FadeInOut(.03, .1) * .5;
    }
}
