using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for ambient loops, which play quietly in the background of a scene.</summary>
static class Ambiences
{
    const double LoopSeconds = 9;

    /// <summary>Duration of the cross-fade between the end of an ambient loop and its beginning, in seconds.</summary>
    const double CrossFadeSeconds = 1;

    /// <summary>Length of an ambient loop before the cross-fade shortens it, in seconds.</summary>
    const double Seconds = LoopSeconds + CrossFadeSeconds;

    public static Audio Country(SoundName name)
    {
        var air = CreateRoomTone(name, 460, loudness: .7).LowPass(1600);
        var birds = RepeatAtRandom(name, perSecond: .5, loudness: .1, take => BirdSounds.Song(new("songbird", take)));
        return (air + birds).MakeLoop(CrossFadeSeconds);
    }

    /// <summary>Generates the ambience of a forest, with a few birds high above and water dripping from leaves.</summary>
    public static Audio Forest(SoundName name)
    {
        var air = CreateRoomTone(name, 330, loudness: .8).LowPass(1200);
        var birds = RepeatAtRandom(name, perSecond: .3, loudness: .08,
            take => BirdSounds.Song(new("robin", take)).Reverb(amount: .45, seconds: .9));
        var drop = Oscillator.WarmSine(seconds: .09, Curve.Exponential((0, 900), (.09, 1500)), overtones: .2) * Curve.Decay(.03);
        var drops = RepeatAtRandom(name, perSecond: .7, loudness: .06, _ => drop);
        return (air + birds + drops).MakeLoop(CrossFadeSeconds);
    }

    /// <summary>Generates the ambience of a stream running over stones, with a frog.</summary>
    public static Audio River(SoundName name)
    {
        var frequency = Curve.Constant(720).WithVibrato(3 / LoopSeconds, depth: .2).WithVibrato(7 / LoopSeconds, depth: .12);
        var volume = Curve.Constant(.34).WithVibrato(5 / LoopSeconds, depth: .2);
        var stream = Noise.Pink(Seconds, name.Random).BandPass(frequency, resonance: .5) * volume;
        var bubbles = RepeatAtRandom(name, perSecond: 5, loudness: .1, _ => CreateBubble());
        var frog = RepeatAtRandom(name, perSecond: .2, loudness: .05, take => AnimalSounds.Frog(new("frog", take)));
        return (stream + bubbles + frog).MakeLoop(CrossFadeSeconds);

        Audio CreateBubble()
        {
            double startPitch = name.Random.Range(420, 800);
            double endPitch = name.Random.Range(900, 1300);
            return Oscillator.Sine(.08, Curve.Exponential((0, startPitch), (.08, endPitch))) * Curve.FadeInOut(.01, .05);
        }
    }

    /// <summary>Generates the ambience of a jungle, with cicadas that swell and fade, and distant monkeys and parrots.</summary>
    public static Audio Jungle(SoundName name)
    {
        var cicadaVolume = Curve.Constant(.05).WithVibrato(2 / LoopSeconds, depth: .8).WithVibrato(31, depth: .5);
        var cicadas = Oscillator.Saw(Seconds, 1900).BandPass(3000, resonance: 2) * cicadaVolume;
        var air = CreateRoomTone(name, 380, loudness: .8);
        var monkeys = RepeatAtRandom(name, perSecond: .22, loudness: .06,
            take => WildAnimalSounds.Monkey(new("monkey", take)).Reverb(amount: .5, seconds: 1));
        var parrots = RepeatAtRandom(name, perSecond: .25, loudness: .05,
            take => BirdSounds.Parrot(new("parrot", take)).Reverb(amount: .5, seconds: 1));
        var frogs = RepeatAtRandom(name, perSecond: .4, loudness: .05, take => AnimalSounds.Frog(new("frog", take)));
        return (air + cicadas + monkeys + parrots + frogs).MakeLoop(CrossFadeSeconds);
    }

    public static Audio Beach(SoundName name)
    {
        var brightness = Curve.Constant(900).WithVibrato(2 / LoopSeconds, depth: .6);
        var volume = Curve.Constant(.4).WithVibrato(2 / LoopSeconds, depth: .75);
        var waves = Noise.Pink(Seconds, name.Random).LowPass(brightness) * volume;
        var gulls = RepeatAtRandom(name, perSecond: .22, loudness: .05, take => BirdSounds.Gull(new("seagull", take)));
        return (waves + gulls).MakeLoop(CrossFadeSeconds);
    }

    public static Audio Night(SoundName name)
    {
        var cricket = Oscillator.Sine(seconds: .28, 2500) * Curve.FadeInOut(.04, .1).WithVibrato(38, depth: .9);
        var air = CreateRoomTone(name, 380, loudness: .7);
        var crickets = RepeatAtRandom(name, perSecond: .9, loudness: .05, _ => cricket);
        return (air + crickets).MakeLoop(CrossFadeSeconds);
    }

    public static Audio Sea(SoundName name)
    {
        var water = CreateRoomTone(name, 260, loudness: 1.6);
        var bubbles = RepeatAtRandom(name, perSecond: 1.1, loudness: .22, take => WaterSounds.Bubbles(new("bubbles_short", take)));
        return (water + bubbles).MakeLoop(CrossFadeSeconds);
    }

    public static Audio Indoors(SoundName name)
    {
        var air = CreateRoomTone(name, 300, loudness: .8);
        var clock = RepeatAtRandom(name, perSecond: .4, loudness: .05, take => MachineSounds.Clock(new("clock", take)));
        return (air + clock).MakeLoop(CrossFadeSeconds);
    }

    public static Audio City(SoundName name)
    {
        var air = CreateRoomTone(name, 330, loudness: 1.2);
        var cars = RepeatAtRandom(name, perSecond: .25, loudness: .06, take => Engines.Pass(new("car", take)));
        var birds = RepeatAtRandom(name, perSecond: .3, loudness: .06, take => BirdSounds.Song(new("bird", take)));
        return (air + cars + birds).MakeLoop(CrossFadeSeconds);
    }

    /// <summary>Generates the ambience of a happy crowd in the distance.</summary>
    public static Audio Crowd(SoundName name)
    {
        var air = CreateRoomTone(name, 600, loudness: 1.2);
        var voices = RepeatAtRandom(name, perSecond: .8, loudness: .12, take => PeopleSounds.Babble(new("kid", take)));
        var cheers = RepeatAtRandom(name, perSecond: .2, loudness: .1, take => PeopleSounds.Cheer(new("cheer", take)));
        return (air + voices + cheers).MakeLoop(CrossFadeSeconds);
    }

    /// <summary>
    /// Generates the ambience of outer space: three slow, drifting tones. Their pitch depends on the number in the sound's name.
    /// </summary>
    public static Audio Space(SoundName name)
    {
        double basePitch = Pitch.FromPentatonicStep(name.Number % 5 - 10);
        var air = CreateRoomTone(name, 300, loudness: .8);
        var stars = RepeatAtRandom(name, perSecond: .4, loudness: .04, take => RewardSounds.Star(new("star", take)));
        return (air + Drift(basePitch, 1) + Drift(basePitch * 1.5, 2) + Drift(basePitch * 2.25, 3) + stars).MakeLoop(CrossFadeSeconds);

        // Generates a slow tone that swells and fades several times within the ambience.
        static Audio Drift(double pitch, double cycles)
        {
            var volume = Curve.Constant(.12).WithVibrato(cycles / LoopSeconds, depth: .8);
            return Oscillator.WarmSine(Seconds, Oscillator.RoundToWholeCycles(pitch, LoopSeconds), overtones: .6) * volume;
        }
    }

    /// <summary>Generates room tone: soft background noise whose pitch and volume change slowly.</summary>
    static Audio CreateRoomTone(SoundName name, double pitch, double loudness = 1)
    {
        var frequency = ((Curve)pitch).WithVibrato(2 / LoopSeconds, depth: .25).WithVibrato(3 / LoopSeconds, depth: .15);
        var volume = ((Curve)(.25 * loudness)).WithVibrato(1 / LoopSeconds, depth: .3);
        return Noise.Pink(Seconds, name.Random).BandPass(frequency, resonance: .6) * volume;
    }

    /// <summary>Repeats a short sound at random intervals.</summary>
    /// <param name="perSecond">Average number of sounds per second.</param>
    /// <param name="create">Generates the sound. The argument is the index of the repetition.</param>
    static Audio RepeatAtRandom(SoundName name, double perSecond, double loudness, Func<int, Audio> create)
    {
        int take = 0;
        return Noise.Grains(LoopSeconds - 1.2, perSecond, name.Random, _ =>
        {
            var sound = create(take);
            take++;
            return sound * (loudness * name.Random.Range(.4, 1));
        });
    }
}
