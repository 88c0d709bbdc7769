using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Instrument that generates single notes.</summary>
/// <param name="Generate">Generates a note. The arguments are its MIDI note number, or the index of a drum, and its length in
/// seconds.</param>
public sealed record Instrument(string Name, Func<int, double, Audio> Generate)
{
    // Loudness of all notes, in LUFS.
    const double NoteLoudness = -16;

    static readonly Instrument[] instruments =
    [
        Ringing("marimba"),
        Ringing("xylophone") with { Transposition = 12 },
        Ringing("glockenspiel").LowPassed() with { Transposition = 12 },
        Ringing("musicbox").LowPassed(cutoffRatio: 3) with { Transposition = 12 },
        Ringing("vibes"),
        Ringing("kalimba"),
        Ringing("bells"),
        Ringing("steeldrum"),
        Ringing("piano"),
        Ringing("ukulele"),
        Ringing("guitar"),
        Ringing("banjo"),
        Ringing("harp"),

        Held("bass") with { Transposition = -12 },
        Held("flute") with { Transposition = 12 },
        Held("whistle") with { Transposition = 12 },
        Held("clarinet").LowPassed(),
        Held("accordion"),
        Held("strings"),
        Held("horn"),
        Held("bassoon"),

        new("drums", static (drum, _) => DrumKit.Hit(drum)) { IsPercussion = true },
        new("theremin", SynthesisedNotes.Theremin) { IsHeld = true },
        new("pad", SynthesisedNotes.Pad) { IsHeld = true },
        Singer("man", SpeechVoice.Man) with { Transposition = -12 },
        Singer("woman", SpeechVoice.Woman),
        Singer("child", SpeechVoice.Child),
    ];

    /// <summary>
    /// Offset from the written to the played pitch, in semitones. It allows scores to write the notes of all instruments around middle C.
    /// </summary>
    public int Transposition { get; init; }

    /// <summary>Whether a note is held for its written length. If not, it fades out naturally.</summary>
    public bool IsHeld { get; init; }

    /// <summary>Whether the instrument is a set of drums, whose notes have no pitch.</summary>
    public bool IsPercussion { get; init; }

    /// <summary>Returns the instrument with the given name. Throws a <see cref="FormatException"/> if there is none.</summary>
    public static Instrument Find(string name)
    {
        if (instruments.FirstOrDefault(instrument => instrument.Name == name) is { } match) return match;
        string known = string.Join(", ", instruments.Select(static instrument => instrument.Name));
        throw new FormatException($"No instrument is called '{name}'. There are: {known}.");
    }

    /// <summary>
    /// Generates a note of the instrument with a little reverb. All notes of all instruments have the same loudness, so that volumes in a
    /// score are comparable.
    /// </summary>
    /// <param name="key">MIDI note number as written in the score, before the instrument's transposition.</param>
    public Audio CreateNote(int key, double seconds)
    {
        var note = Generate(key + Transposition, seconds).Reverb(amount: .2, seconds: .5).Trim();
        return Loudness.Scale(note, Loudness.Gain(NoteLoudness - Loudness.Measure(note, cutoffFrequency: 120)));
    }

    // Creates an instrument with recorded notes that fade out naturally.
    static Instrument Ringing(string name) => new(name, (key, _) => RecordedNotes.ForInstrument(name).CreateNote(key));

    // Creates an instrument with recorded notes that are cut to their written length.
    static Instrument Held(string name)
    {
        const double ReleaseSeconds = .06;
        return new(name, (key, seconds) => RecordedNotes.ForInstrument(name).CreateNote(key, seconds + ReleaseSeconds)) { IsHeld = true };
    }

    static Instrument Singer(string name, SpeechVoice voice) =>
        new(name, (key, seconds) => SynthesisedNotes.Sing(voice, key, seconds)) { IsHeld = true };

    /// <summary>Returns a mellower variant of the instrument. Some recordings have loud overtones that buzz or are out of tune.</summary>
    /// <param name="cutoffRatio">Cut-off frequency, as a multiple of the note's frequency.</param>
    Instrument LowPassed(double cutoffRatio = 1.3) =>
        this with { Generate = (key, seconds) => Generate(key, seconds).LowPass(cutoffRatio * Pitch.FromMidiKey(key)) };
}
