using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of office and shop equipment.</summary>
static class DeviceSounds
{
    /// <summary>Returns the recording of a cash register with a bell and a drawer.</summary>
    public static Audio CashRegister(SoundName name) => RecordedSound.CreateAudio(name, "till").LowPass(4500);

    public static Audio Camera(SoundName name)
    {
        var shutter = ClockSounds.Tick(1100) * .8 + ClockSounds.Tick(650).Delayed(.06);
        var film = Noise.Pink(.16, name.Random).BandPass(1300, resonance: 2) * FadeInOut(.03, .05).WithVibrato(45, depth: .6) * .4;
        return shutter + film;
    }

    public static Audio Typing(SoundName name)
    {
        var keys = Noise.Grains(name.IsLoop ? 3.1 : .8, density: 7, name.Random, _ =>
            Material.Plastic.Hit(name.Random.Range(700, 1000), hardness: .35, decayFactor: .7) * name.Random.Range(.5, 1));
        return name.IsLoop ? keys.MakeLoop(fadeSeconds: .1) : keys;
    }

    public static Audio Phone(SoundName name)
    {
        var high = Beep(4);
        var low = Beep(2);
        var ring = Audio.Sequence(4, interval: .09, i => i % 2 == 0 ? high : low);
        return Audio.Sequence(name.Has("ring") ? 2 : 1, interval: .6, _ => ring);

        static Audio Beep(int step) =>
            Oscillator.WarmSine(seconds: .1, Pitch.FromPentatonicStep(step), overtones: .6) * FadeInOut(.01, .05);
    }
}
