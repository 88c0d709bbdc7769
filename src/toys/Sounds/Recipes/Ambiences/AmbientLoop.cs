using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the layers of ambient loops, which play quietly in the background of a scene.</summary>
static class AmbientLoop
{
    public const double LoopSeconds = 9;

    /// <summary>Duration of the cross-fade between the end of an ambient loop and its beginning, in seconds.</summary>
    public const double CrossFadeSeconds = 1;

    /// <summary>Length of an ambient loop before the cross-fade shortens it, in seconds.</summary>
    public const double Seconds = LoopSeconds + CrossFadeSeconds;

    /// <summary>Generates room tone: soft background noise whose pitch and volume change slowly.</summary>
    public static Audio CreateRoomTone(SoundRequest request, double pitch, double loudness = 1)
    {
        var frequency = ((Curve)pitch).WithVibrato(2 / LoopSeconds, depth: .25).WithVibrato(3 / LoopSeconds, depth: .15);
        var volume = ((Curve)(.25 * loudness)).WithVibrato(1 / LoopSeconds, depth: .3);
        return Noise.Pink(Seconds, request.Random).BandPass(frequency, resonance: .6) * volume;
    }

    /// <summary>Repeats a short sound at random intervals.</summary>
    /// <param name="perSecond">Average number of sounds per second.</param>
    /// <param name="create">Generates the sound. The argument is the index of the repetition.</param>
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
