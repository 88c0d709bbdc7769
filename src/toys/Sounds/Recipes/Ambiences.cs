using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Long quiet loops behind a scene. They are felt more than heard, and nothing in them asks to be noticed.</summary>
static class Ambiences
{
    const double Seconds = 9;

    static Audio Air(SoundName name, double pitch, double loudness = 1) =>
        Noise.Pink(Seconds + 1, name.Dice).BandPass(((Curve)pitch).Wobble(2 / Seconds, .25).Wobble(3 / Seconds, .15), .6)
            * ((Curve)(.25 * loudness)).Wobble(1 / Seconds, .3);

    /// <summary>The same small sound now and then, never twice at the same distance.</summary>
    static Audio Now(SoundName name, double perSecond, double loudness, Func<int, Audio> sound)
    {
        int take = 0;
        return Noise.Grains(Seconds - 1.2, perSecond, name.Dice, _ => sound(take++) * (loudness * name.Dice.Between(.4, 1)));
    }

    public static Audio Country(SoundName name) =>
        (Air(name, 460, .7).LowPass(1600) + Now(name, .5, .1, take => Birds.Song(new("songbird", take)))).Loop(1);

    /// <summary>Among tall trees: few birds, high up, and drops that fall from leaves.</summary>
    public static Audio Forest(SoundName name) => (Air(name, 330, .8).LowPass(1200)
        + Now(name, .3, .08, take => Birds.Song(new("robin", take)).Reverb(.45, .9))
        + Now(name, .7, .06, _ => Oscillator.Round(.09, Curve.Glide((0, 900), (.09, 1500)), .2) * Curve.Strike(.03))).Loop(1);

    /// <summary>Water that runs over stones, with a frog on the bank.</summary>
    public static Audio River(SoundName name)
    {
        var stream = Noise.Pink(Seconds + 1, name.Dice)
            .BandPass(((Curve)720).Wobble(3 / Seconds, .2).Wobble(7 / Seconds, .12), .5) * ((Curve).34).Wobble(5 / Seconds, .2);
        return (stream + Now(name, 5, .1,
            _ => Oscillator.Sine(.08, Curve.Glide((0, name.Dice.Between(420, 800)), (.08, name.Dice.Between(900, 1300))))
                * Curve.Swell(.01, .05))
            + Now(name, .2, .05, take => Animals.Frog(new("frog", take)))).Loop(1);
    }

    /// <summary>Cicadas that swell and fade, and somebody who calls from far away.</summary>
    public static Audio Jungle(SoundName name)
    {
        var cicadas = Oscillator.Saw(Seconds + 1, 1900).BandPass(3000, 2) * ((Curve).05).Wobble(2 / Seconds, .8).Wobble(31, .5);
        return (Air(name, 380, .8) + cicadas + Now(name, .22, .06, take => WildAnimals.Monkey(new("monkey", take)).Reverb(.5, 1))
            + Now(name, .25, .05, take => Birds.Parrot(new("parrot", take)).Reverb(.5, 1))
                + Now(name, .4, .05, take => Animals.Frog(new("frog", take)))).Loop(1);
    }

    public static Audio Beach(SoundName name)
    {
        var waves = Noise.Pink(Seconds + 1, name.Dice).LowPass(((Curve)900).Wobble(2 / Seconds, .6)) * ((Curve).4).Wobble(2 / Seconds, .75);
        return (waves + Now(name, .22, .05, take => Birds.Gull(new("seagull", take)))).Loop(1);
    }

    public static Audio Night(SoundName name)
    {
        var cricket = Oscillator.Sine(.28, 2500) * Curve.Swell(.04, .1).Wobble(38, .9);
        return (Air(name, 380, .7) + Now(name, .9, .05, _ => cricket)).Loop(1);
    }

    public static Audio Sea(SoundName name) =>
        (Air(name, 260, 1.6) + Now(name, 1.1, .22, take => Water.Bubbles(new("bubbles_short", take)))).Loop(1);
    public static Audio Indoors(SoundName name) =>
        (Air(name, 300, .8) + Now(name, .4, .05, take => Machines.Clock(new("clock", take)))).Loop(1);
    public static Audio City(SoundName name) =>
        (Air(name, 330, 1.2) + Now(name, .25, .06, take => Engines.Pass(new("car", take)))
        + Now(name, .3, .06, take => Birds.Song(new("bird", take)))).Loop(1);

    /// <summary>A crowd that has a good time, far away.</summary>
    public static Audio Crowd(SoundName name) =>
        (Air(name, 600, 1.2) + Now(name, .8, .12, take => People.Babble(new("kid", take)))
        + Now(name, .2, .1, take => People.Cheer(new("cheer", take)))).Loop(1);

    /// <summary>Two or three slow tones that drift; each planet has its own.</summary>
    public static Audio Space(SoundName name)
    {
        double low = Pitch.Step(name.Number % 5 - 10);
        Audio Tone(double pitch, double cycles) =>
            Oscillator.Round(Seconds + 1, Oscillator.LoopPitch(pitch, Seconds), .6) * ((Curve).12).Wobble(cycles / Seconds, .8);
        return (Air(name, 300, .8) + Tone(low, 1) + Tone(low * 1.5, 2) + Tone(low * 2.25, 3)
            + Now(name, .4, .04, take => RewardSounds.Star(new("star", take)))).Loop(1);
    }
}
