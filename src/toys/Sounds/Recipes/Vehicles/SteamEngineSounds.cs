using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of a steam engine.</summary>
static class SteamEngineSounds
{
    /// <summary>Interval between two chuffs of a steam engine at normal speed, in seconds.</summary>
    public const double Beat = .25;

    /// <summary>Relative loudness of the chuffs of a steam engine, in a repeating pattern of four.</summary>
    static readonly double[] accents = [1, .5, .75, .5];

    /// <summary>
    /// Generates a loop of a running steam engine with slightly varying chuffs. Their pitch is high enough to slow the loop down.
    /// </summary>
    public static Audio Running(SoundRequest request)
    {
        const int ChuffCount = 16;
        const double Seconds = ChuffCount * Beat;
        var chuffs = Audio.Sequence(ChuffCount, Beat, i => CreateChuff(request, accents[i % 4] * request.Random.Range(.85, 1)));
        var firstJoint = RailSounds.HitRailJoint(700) * .16;
        var secondJoint = RailSounds.HitRailJoint(640) * .13;
        var train = chuffs + firstJoint.Delayed(2.5 * Beat) + secondJoint.Delayed(10.5 * Beat) + Audio.Silence(Seconds);
        return train.CutToLoop(Seconds);
    }

    /// <summary>Generates the sound of a steam engine starting up.</summary>
    public static Audio Start(SoundRequest request)
    {
        var steam = CreateSteam(request, seconds: .45) * .5;
        var chuffs = Audio.Sequence(3, interval: .15, i => CreateChuff(request, .7) + CreateNote(2 * i - 2) * .3);
        return steam + chuffs.Delayed(.35);
    }

    /// <summary>Generates the sound of a steam engine coming to a stop and letting off steam.</summary>
    public static Audio Stop(SoundRequest request)
    {
        var chuffs = CreateChuff(request, .8) + CreateChuff(request, .55).Delayed(.28);
        var lastSteam = CreateSteam(request, seconds: .8) * .6;
        return chuffs + lastSteam.Delayed(.6);
    }

    /// <summary>Generates the sound of a lever of the train's driving controls being pulled, with rising notes.</summary>
    public static Audio Lever(SoundRequest request) =>
        HitLever(request.Random) + CreateNote(0) * .5 + (CreateNote(3) * .5).Delayed(.08);

    /// <summary>Generates the sound of a lever of the train's driving controls springing back.</summary>
    public static Audio LeverReleased(SoundRequest request) => HitLever(request.Random) * .6 + CreateNote(-2) * .25;

    /// <summary>Generates the sound of the train's brake lever being pulled, with falling notes and hissing brakes.</summary>
    public static Audio BrakeLever(SoundRequest request)
    {
        var lever = HitLever(request.Random);
        var brakes = CreateSteam(request, seconds: .55) * .4;
        return lever + CreateNote(0) * .5 + (CreateNote(-2) * .5).Delayed(.09) + brakes.Delayed(.08);
    }

    static Audio HitLever(SeededRandom random) => Material.Plastic.Hit(random.Range(590, 650), hardness: .4);

    /// <summary>Generates the hiss of steam escaping from a valve.</summary>
    public static Audio Hiss(SoundRequest request)
    {
        if (!request.IsLoop) return CreateSteam(request, .7 * request.Size);
        var frequency = Curve.Constant(2100).WithVibrato(1.5, depth: .06);
        return Noise.Pink(SoundLoop.UncutSeconds, request.Random).BandPass(frequency, resonance: 1.4).MakeLoop();
    }

    static Audio CreateChuff(SoundRequest request, double loudness)
    {
        double pitch = request.Random.Range(.93, 1.07) * (1 + .25 * loudness);
        var steamFrequency = Glide(1150 * pitch, 620 * pitch);
        var steam = Noise.Pink(.22, request.Random)
            .BandPass(steamFrequency, resonance: 1.1) * Decay(.3, attackSeconds: .022) * FadeInOut(0, .05);
        var piston = Oscillator.WarmSine(seconds: .1, Glide(390, 300), overtones: .5) * Decay(.12, attackSeconds: .008) * .2;
        return (steam + piston) * loudness;
    }

    static Audio CreateSteam(SoundRequest request, double seconds)
    {
        var steam = RecordedSound.CreateAudio(request, "steam", speed: .8).LowPass(3600);
        return steam.LimitTo(seconds) * FadeInOut(.04, seconds * .6);
    }

    static Audio CreateNote(int step) => Material.Marimba.Hit(Pitch.FromPentatonicStep(step), hardness: .35, decayFactor: .5);
}
