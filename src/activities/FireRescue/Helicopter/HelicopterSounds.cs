using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.FireRescue;

/// <summary>Sounds of the helicopter flight: a summer ambience with wind, crickets and a lark.</summary>
static class HelicopterSounds
{
    const double AmbienceSeconds = 12;

    public static readonly SoundBook Book = new("helicopter")
    {
        Recipes = [new("summer", Loudness: -40, Summer) { Kind = SoundKind.Ambience }],
    };

    static Audio Summer(SoundRequest request)
    {
        var ambience = CreateWind(request);
        for (int i = 0; i < 9; i++) ambience += CreateCricket(pitch: 4200 + 180 * (i % 3), delay: .6 + i * 1.31);
        // The lark sings twice, with other notes the second time.
        var firstSong = CreateLarkSong([0, 1, 2, 3, 0, 1, 2], lowestPitch: 2300, pitchStep: 240, delay: 3.2, interval: .19);
        var secondSong = CreateLarkSong([0, 3, 2, 1, 0], lowestPitch: 2500, pitchStep: 200, delay: 9.1, interval: .23);
        foreach (var note in firstSong.Concat(secondSong)) ambience += note;
        return ambience.MakeLoop(fadeSeconds: 1);
    }

    static Audio CreateWind(SoundRequest request)
    {
        var pitch = ((Curve)520).WithVibrato(2 / AmbienceSeconds, depth: .3);
        var volume = ((Curve).22).WithVibrato(3 / AmbienceSeconds, depth: .35);
        return Noise.Pink(AmbienceSeconds + 1, request.Random).BandPass(pitch, resonance: .7) * volume;
    }

    static Audio CreateCricket(double pitch, double delay)
    {
        var chirps = CreateChirp(pitch, seconds: .03, volume: .0045, delay);
        for (int i = 1; i < 4; i++) chirps += CreateChirp(pitch, seconds: .03, volume: .0045, delay + i * .055);
        return chirps;
    }

    // Creates the notes of a lark's song. Each pitch is a number of steps above the lowest one.
    static IEnumerable<Audio> CreateLarkSong(int[] pitches, int lowestPitch, int pitchStep, double delay, double interval) =>
        pitches.Select((pitch, i) => CreateLark(lowestPitch + pitchStep * pitch, delay + i * interval));

    static Audio CreateLark(double pitch, double delay) =>
        CreateChirp(pitch, seconds: .09, volume: .007, delay) + CreateChirp(pitch * 1.19, seconds: .07, volume: .006, delay + .1);

    static Audio CreateChirp(double pitch, double seconds, double volume, double delay)
    {
        var chirp = Oscillator.Sine(seconds * 2, pitch) * Curve.FadeInOut(seconds * .3, seconds) * volume;
        return chirp.Delayed(delay);
    }
}
