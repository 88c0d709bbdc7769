using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the layers of ambient loops, the quiet background sound of a scene.</summary>
static class AmbientLoop
{
    public const double LoopSeconds = 9;

    /// <summary>Duration of the cross-fade from the end of an ambient loop to its start, in seconds.</summary>
    public const double CrossFadeSeconds = 1;

    /// <summary>Length of an ambient loop before its ends are cross-faded, in seconds.</summary>
    public const double Seconds = LoopSeconds + CrossFadeSeconds;

    /// <summary>Generates room tone: soft background noise with slow changes in pitch and volume.</summary>
    public static Audio CreateRoomTone(SoundRequest request, double pitch, double loudness = 1)
    {
        var frequency = ((Curve)pitch).WithVibrato(2 / LoopSeconds, depth: .25).WithVibrato(3 / LoopSeconds, depth: .15);
        var volume = ((Curve)(.25 * loudness)).WithVibrato(1 / LoopSeconds, depth: .3);
        return Noise.Pink(Seconds, request.Random).BandPass(frequency, resonance: .6) * volume;
    }

    /// <summary>Generates an ambient layer in which a short sound, such as birdsong, repeats at random intervals.</summary>
    /// <param name="perSecond">Average number of repetitions per second.</param>
    /// <param name="create">Generates the short sound. The argument is the index of the repetition.</param>
    public static Audio RepeatAtRandom(SoundRequest request, double perSecond, double loudness, Func<int, Audio> create)
    {
        int take = 0;
        return Noise.Grains(LoopSeconds - 1.2, perSecond, request.Random, _ =>
        {
            var sound = create(take);
            take++;
            return sound * (loudness * request.Random.Range(.4, 1));
        });
    }
}
