using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of office and shop equipment.</summary>
static class DeviceSounds
{
    /// <summary>Returns a recorded cash register, with its bell and drawer.</summary>
    public static Audio CashRegister(SoundRequest request) => RecordedSound.CreateAudio(request, "till").LowPass(4500);

    public static Audio Camera(SoundRequest request)
    {
        var shutter = ClockSounds.Tick(1100) * .8 + ClockSounds.Tick(650).Delayed(.06);
        var film = Noise.Pink(.16, request.Random).BandPass(1300, resonance: 2) * FadeInOut(.03, .05).WithVibrato(45, depth: .6) * .4;
        return shutter + film;
    }

    public static Audio Typing(SoundRequest request)
    {
        var keys = Noise.Grains(request.IsLoop ? 3.1 : .8, density: 7, request.Random, _ =>
            Material.Plastic.Hit(request.Random.Range(700, 1000), hardness: .35, decayFactor: .7) * request.Random.Range(.5, 1));
        return request.IsLoop ? keys.MakeLoop(fadeSeconds: .1) : keys;
    }

    public static Audio Phone(SoundRequest request)
    {
        var high = Beep(4);
        var low = Beep(2);
        var ring = Audio.Sequence(4, interval: .09, i => i % 2 == 0 ? high : low);
        return Audio.Sequence(request.Has("ring") ? 2 : 1, interval: .6, _ => ring);

        static Audio Beep(int step) =>
            Oscillator.WarmSine(seconds: .1, Pitch.FromPentatonicStep(step), overtones: .6) * FadeInOut(.01, .05);
    }
}
