using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Recipes for ambient loops, which play quietly in the background of a scene.</summary>
static class Ambiences
{
    const double LoopSeconds = 9;

    static Audio RoomTone(SoundName name, double pitch, double loudness = 1) =>
        Noise.Pink(LoopSeconds + 1,
        name.Random).BandPass(((Curve)pitch).WithVibrato(2 / LoopSeconds, .25).WithVibrato(3 / LoopSeconds, .15), .6)
            * ((Curve)(.25 * loudness)).WithVibrato(1 / LoopSeconds, .3);

    /// <summary>Repeats a short sound at random intervals.</summary>
    /// <param name="perSecond">Average number of sounds per second.</param>
    /// <param name="sound">Generates the sound. The argument is the index of the repetition.</param>
    static Audio RandomRepeats(SoundName name, double perSecond, double loudness, Func<int, Audio> sound)
    {
        int take = 0;
        return Noise.Grains(LoopSeconds - 1.2, perSecond, name.Random, _ => sound(take++) * (loudness * name.Random.Range(.4, 1)));
    }

    public static Audio Country(SoundName name) =>
        (RoomTone(name, 460, .7).LowPass(1600) + RandomRepeats(name, .5, .1, take => BirdSounds.Song(new("songbird", take)))).MakeLoop(1);

    /// <summary>Generates the ambience of a forest, with a few birds high above and drops that fall from leaves.</summary>
    public static Audio Forest(SoundName name) => (RoomTone(name, 330, .8).LowPass(1200)
        + RandomRepeats(name, .3, .08, take => BirdSounds.Song(new("robin", take)).Reverb(.45, .9))
        + RandomRepeats(name, .7, .06,
            _ => Oscillator.WarmSine(.09, Curve.Exponential((0, 900), (.09, 1500)), .2) * Curve.Decay(.03))).MakeLoop(1);

    /// <summary>Generates the ambience of a stream that runs over stones, with a frog.</summary>
    public static Audio River(SoundName name)
    {
        var stream = Noise.Pink(LoopSeconds + 1, name.Random)
            .BandPass(((Curve)720).WithVibrato(3 / LoopSeconds, .2).WithVibrato(7 / LoopSeconds, .12),
                .5) * ((Curve).34).WithVibrato(5 / LoopSeconds, .2);
        return (stream + RandomRepeats(name, 5, .1,
            _ => Oscillator.Sine(.08, Curve.Exponential((0, name.Random.Range(420, 800)), (.08, name.Random.Range(900, 1300))))
                * Curve.FadeInOut(.01, .05))
            + RandomRepeats(name, .2, .05, take => AnimalSounds.Frog(new("frog", take)))).MakeLoop(1);
    }

    /// <summary>Generates the ambience of a jungle, with cicadas that swell and fade, and distant monkeys and parrots.</summary>
    public static Audio Jungle(SoundName name)
    {
        var cicadas =
            Oscillator.Saw(LoopSeconds + 1, 1900).BandPass(3000, 2) * ((Curve).05).WithVibrato(2 / LoopSeconds, .8).WithVibrato(31, .5);
        return (RoomTone(name, 380, .8) + cicadas
            + RandomRepeats(name, .22, .06, take => WildAnimalSounds.Monkey(new("monkey", take)).Reverb(.5, 1))
            + RandomRepeats(name, .25, .05, take => BirdSounds.Parrot(new("parrot", take)).Reverb(.5, 1))
                + RandomRepeats(name, .4, .05, take => AnimalSounds.Frog(new("frog", take)))).MakeLoop(1);
    }

    public static Audio Beach(SoundName name)
    {
        var waves = Noise.Pink(LoopSeconds + 1, name.Random).LowPass(((Curve)900).WithVibrato(2 / LoopSeconds, .6))
            * ((Curve).4).WithVibrato(2 / LoopSeconds, .75);
        return (waves + RandomRepeats(name, .22, .05, take => BirdSounds.Gull(new("seagull", take)))).MakeLoop(1);
    }

    public static Audio Night(SoundName name)
    {
        var cricket = Oscillator.Sine(.28, 2500) * Curve.FadeInOut(.04, .1).WithVibrato(38, .9);
        return (RoomTone(name, 380, .7) + RandomRepeats(name, .9, .05, _ => cricket)).MakeLoop(1);
    }

    public static Audio Sea(SoundName name) =>
        (RoomTone(name, 260, 1.6) + RandomRepeats(name, 1.1, .22, take => WaterSounds.Bubbles(new("bubbles_short", take)))).MakeLoop(1);

    public static Audio Indoors(SoundName name) =>
        (RoomTone(name, 300, .8) + RandomRepeats(name, .4, .05, take => MachineSounds.Clock(new("clock", take)))).MakeLoop(1);

    public static Audio City(SoundName name) =>
        (RoomTone(name, 330, 1.2) + RandomRepeats(name, .25, .06, take => Engines.Pass(new("car", take)))
        + RandomRepeats(name, .3, .06, take => BirdSounds.Song(new("bird", take)))).MakeLoop(1);

    /// <summary>Generates the ambience of a happy crowd in the distance.</summary>
    public static Audio Crowd(SoundName name) =>
        (RoomTone(name, 600, 1.2) + RandomRepeats(name, .8, .12, take => PeopleSounds.Babble(new("kid", take)))
        + RandomRepeats(name, .2, .1, take => PeopleSounds.Cheer(new("cheer", take)))).MakeLoop(1);

    /// <summary>
    /// Generates the ambience of outer space: three slow, drifting tones. Their pitch depends on the number in the sound's name.
    /// </summary>
    public static Audio Space(SoundName name)
    {
        double low = Pitch.FromPentatonicStep(name.Number % 5 - 10);
        Audio Tone(double pitch, double cycles) =>
            Oscillator.WarmSine(LoopSeconds + 1, Oscillator.LoopPitch(pitch, LoopSeconds), .6)
                * ((Curve).12).WithVibrato(cycles / LoopSeconds, .8);
        return (RoomTone(name, 300, .8) + Tone(low, 1) + Tone(low * 1.5, 2) + Tone(low * 2.25, 3)
            + RandomRepeats(name, .4, .04, take => RewardSounds.Star(new("star", take)))).MakeLoop(1);
    }
}
