using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of animals that live in burrows.</summary>
static class BurrowingAnimalSounds
{
    public static Audio Badger(SoundRequest request)
    {
        var badger = new SpeechVoice { Pitch = 210, Age = 1, Roughness = .45, Breathiness = .35, Tremolo = (27, .5) };
        return Audio.Sequence(3, interval: .22, i => badger.Call("mR", seconds: .17, pitches: [i, i + 3, i - 2]) * (1 - .1 * i));
    }

    /// <summary>Generates the sound of a mole digging, followed by a small sneeze.</summary>
    public static Audio Mole(SoundRequest request)
    {
        var digging = Audio.Sequence(4, interval: .13,
            i => Noise.Grains(seconds: .08, density: 130, request.Random, _ => CreateCrumb()) * (.6 + .1 * (i % 2)));
        var mole = new SpeechVoice { Pitch = 700, Age = 2.4, Breathiness = .3 };
        return digging.FollowedBy(mole.Call("ti", seconds: .12, pitches: [6, 2]), gap: .1);

        Audio CreateCrumb() => Noise.Pink(.015, request.Random).BandPass(request.Random.Range(600, 1500), resonance: 1.2) * Decay(.02);
    }

    /// <summary>Generates the sound of a hedgehog sniffing and sneezing.</summary>
    public static Audio Hedgehog(SoundRequest request)
    {
        var sniffs = Audio.Sequence(5, interval: .075, i =>
            Noise.Pink(.05, request.Random).BandPass(1500 + 130 * i, resonance: 2.5) * FadeInOut(.015, .025) * (.5 + .1 * i));
        var sneeze = Noise.Pink(.16, request.Random).BandPass(3000, resonance: 1) * Decay(.18, attackSeconds: .004);
        return sniffs.FollowedBy(sneeze, gap: .12);
    }

    /// <summary>Generates the sound of a skunk stamping its feet and spraying.</summary>
    public static Audio Skunk(SoundRequest request)
    {
        var stamps = Audio.Sequence(2, interval: .12, _ => Material.Skin.Hit(480, hardness: .3, decayFactor: .3) * .6);
        var spray = Noise.Pink(.5, request.Random).BandPass(Glide(3800, 2000), resonance: 1.2) * FadeInOut(.02, .35);
        return stamps + spray.Delayed(.3);
    }
}
