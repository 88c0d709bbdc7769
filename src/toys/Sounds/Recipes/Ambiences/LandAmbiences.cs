using Toybox.Synth;
using static Toybox.Toys.Sounds.AmbientLoop;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the ambient loops of the countryside, the forest and the jungle.</summary>
static class LandAmbiences
{
    public static Audio Country(SoundRequest request)
    {
        var air = CreateRoomTone(request, 460, loudness: .7).LowPass(1600);
        var birds = RepeatAtRandom(request, perSecond: .5, loudness: .1, take => BirdSounds.Song(new("songbird", take)));
        return (air + birds).MakeLoop(CrossFadeSeconds);
    }

    /// <summary>Generates the ambience of a forest, with birds high above and water dripping from leaves.</summary>
    public static Audio Forest(SoundRequest request)
    {
        var air = CreateRoomTone(request, 330, loudness: .8).LowPass(1200);
        var birds = RepeatAtRandom(request, perSecond: .3, loudness: .08,
            take => BirdSounds.Song(new("robin", take)).Reverb(amount: .45, seconds: .9));
        var drop = Oscillator.WarmSine(seconds: .09, Curve.Glide(900, 1500), overtones: .2) * Curve.Decay(.03);
        var drops = RepeatAtRandom(request, perSecond: .7, loudness: .06, _ => drop);
        return (air + birds + drops).MakeLoop(CrossFadeSeconds);
    }

    /// <summary>Generates the ambience of a jungle, with cicadas that swell and fade, and distant monkeys and parrots.</summary>
    public static Audio Jungle(SoundRequest request)
    {
        var cicadaVolume = Curve.Constant(.05).WithVibrato(2 / LoopSeconds, depth: .8).WithVibrato(31, depth: .5);
        var cicadas = Oscillator.Saw(Seconds, 1900).BandPass(3000, resonance: 2) * cicadaVolume;
        var air = CreateRoomTone(request, 380, loudness: .8);
        var monkeys = RepeatAtRandom(request, perSecond: .22, loudness: .06,
            take => JungleAnimalSounds.Monkey(new("monkey", take)).Reverb(amount: .5, seconds: 1));
        var parrots = RepeatAtRandom(request, perSecond: .25, loudness: .05,
            take => TropicalBirdSounds.Parrot(new("parrot", take)).Reverb(amount: .5, seconds: 1));
        var frogs = RepeatAtRandom(request, perSecond: .4, loudness: .05, take => ReptileSounds.Frog(new("frog", take)));
        return (air + cicadas + monkeys + parrots + frogs).MakeLoop(CrossFadeSeconds);
    }

    public static Audio Night(SoundRequest request)
    {
        var cricket = Oscillator.Sine(seconds: .28, 2500) * Curve.FadeInOut(.04, .1).WithVibrato(38, depth: .9);
        var air = CreateRoomTone(request, 380, loudness: .7);
        var crickets = RepeatAtRandom(request, perSecond: .9, loudness: .05, _ => cricket);
        return (air + crickets).MakeLoop(CrossFadeSeconds);
    }
}
