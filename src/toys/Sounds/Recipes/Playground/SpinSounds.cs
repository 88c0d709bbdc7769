using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of objects spinning and slowing down.</summary>
static class SpinSounds
{
    /// <summary>Generates the ticking of a spinning flower, flag or sign. The ticks slow down, unless the sound loops.</summary>
    public static Audio Spin(SoundRequest request)
    {
        if (request.IsLoop) return CreateSteadyTicks();
        var air = Noise.Pink(.5, request.Random).BandPass(Glide(1400, 500), resonance: 1.2) * FadeInOut(.03, .4) * .35;
        return CreateSlowingTicks(seconds: .8 * request.Size) + air;
    }

    static Audio CreateSteadyTicks()
    {
        const int Count = 16;
        var ticks = Audio.Sequence(Count, SoundLoop.Seconds / Count,
            i => Material.Wood.Hit(i % 4 == 0 ? 700 : 560, hardness: .35, decayFactor: .3));
        return (ticks + Audio.Silence(SoundLoop.Seconds)).CutToLoop();
    }

    // Generates the ticks of a wheel that slows down. Their pitch falls.
    static Audio CreateSlowingTicks(double seconds)
    {
        const double FirstInterval = .045, SlowDownFactor = 1.13;
        const int HighestStep = 7, LowestStep = -4;
        var beats = ChangingRhythm.GetBeats(FirstInterval, SlowDownFactor).TakeWhile(beat => beat.Start < seconds);
        return Audio.Mix(beats.Select((beat, i) => (beat.Start, Tick(beat.Start, HighestStep - i))));

        static Audio Tick(double start, int step)
        {
            double pitch = Pitch.FromPentatonicStep(Math.Max(step, LowestStep));
            double volume = .9 - start * .6;
            return Material.Marimba.Hit(pitch, hardness: .35, decayFactor: .35) * volume;
        }
    }

    /// <summary>Generates the sound of long rotor blades slowing down.</summary>
    public static Audio Blades(SoundRequest request)
    {
        return Audio.Mix(Enumerable.Range(0, 7).Select(i => (i * (.13 + .012 * i), Pass(i))));

        Audio Pass(int blade)
        {
            var frequency = Glide(1200 - 70 * blade, 650 - 35 * blade);
            return Noise.Pink(.22, request.Random).BandPass(frequency, resonance: 2.2) * FadeInOut(.08, .12) * (1 - .1 * blade);
        }
    }
}
