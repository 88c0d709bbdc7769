using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.FeelingGood;

/// <summary>
/// Generates the celebration tune of a feeling, which matches its mood: bright and fast, or low, slow and in a minor key. All tunes end
/// with the same chord.
/// </summary>
static class FeelingJingle
{
    // Key of a rest in a jingle.
    const int Pause = 0;

    static readonly int[] finalChord = [60, 64, 67, 72];

    public static Audio Create(SoundRequest request)
    {
        var jingle = GetJingle((FeelingNumber)request.Name.LastNumber);
        // The final chord starts after a rest of half a note.
        double chordStart = (jingle.Keys.Length + .5) * jingle.NoteSeconds;
        return Audio.Mix([.. CreateTune(jingle), .. CreateFinalChord(chordStart)]);
    }

    static IEnumerable<(double Start, Audio Note)> CreateTune(Jingle jingle)
    {
        // Length of a note as a multiple of the time until the next note. Above 1, the notes overlap slightly.
        const double Legato = 1.1;
        var instrument = Instrument.Find(jingle.Instrument);
        foreach (var (i, key) in jingle.Keys.Index())
            if (key != Pause) yield return (i * jingle.NoteSeconds, instrument.CreateNote(key, jingle.NoteSeconds * Legato));
    }

    static IEnumerable<(double Start, Audio Note)> CreateFinalChord(double start)
    {
        const double StrumSeconds = .03;
        const double Volume = .55;
        var harp = Instrument.Find("harp");
        foreach (var (i, key) in finalChord.Index())
            yield return (start + StrumSeconds * i, harp.CreateNote(key, seconds: .9) * Volume);
    }

    static Jingle GetJingle(FeelingNumber feeling) => feeling switch
    {
        FeelingNumber.Happy => new("marimba", .14, [72, 76, 79, 84, Pause, 79, 84]),
        FeelingNumber.Sad => new("clarinet", .3, [69, 67, 65, 64, 67]),
        FeelingNumber.Laughing => new("xylophone", .1, [72, 79, 72, 79, 76, 84, 76, 84, 79, 88]),
        FeelingNumber.Angry => new("bassoon", .15, [57, 57, Pause, 57, 60, 57, Pause, 56, 57]),
        FeelingNumber.Surprised => new("steeldrum", .13, [60, Pause, Pause, 84, 83, 84]),
        FeelingNumber.InLove => new("strings", .32, [72, 76, 81, 79, 84]),
        FeelingNumber.Scared => new("theremin", .2, [69, 70, 69, 70, 69, 72]),
        FeelingNumber.Sleeping => new("musicbox", .3, [76, 72, 67, 72, 67, 64]),
        FeelingNumber.Tearful => new("flute", .28, [69, 65, 64, 62, 65, 69]),
        FeelingNumber.Cool => new("vibes", .17, [67, 70, Pause, 72, 70, 67, Pause, 72]),
        FeelingNumber.Sick => new("accordion", .2, [64, 63, 62, 61, 60, Pause, 67]),
        FeelingNumber.Thoughtful => new("kalimba", .22, [67, Pause, 69, Pause, 67, 72]),
        FeelingNumber.Silly => new("banjo", .1, [67, 71, 74, 79, 78, 79, 74, 71, 67, 79]),
        _ => new("ukulele", .15, [60, 64, 67, Pause, 67, 69, 72]),
    };

    /// <summary>Celebration tune of a feeling.</summary>
    /// <param name="NoteSeconds">Time from one note to the next, in seconds.</param>
    /// <param name="Keys">MIDI note numbers of the melody, with <see cref="Pause"/> for rests.</param>
    readonly record struct Jingle(string Instrument, double NoteSeconds, int[] Keys);
}
