using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Musical instrument that generates the audio of single notes.</summary>
/// <param name="Generate">Generates a note. The first argument is the MIDI note number or, for percussion, the index of the drum. The
/// second is the length in seconds.</param>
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
    /// Interval from the written to the sounding pitch, in semitones. This way, all parts of a score can be written around middle C.
    /// </summary>
    public int Transposition { get; init; }

    /// <summary>
    /// Whether the instrument sustains notes for their written length, like an organ. If not, notes ring until they fade out, like those of
    /// a piano.
    /// </summary>
    public bool IsHeld { get; init; }

    /// <summary>Whether the instrument is a drum kit. Its notes select a drum instead of a pitch.</summary>
    public bool IsPercussion { get; init; }

    /// <summary>Returns the instrument with the given name. Throws a <see cref="FormatException"/> if there is none.</summary>
    public static Instrument Find(string name)
    {
        if (instruments.FirstOrDefault(instrument => instrument.Name == name) is { } match) return match;
        string known = string.Join(", ", instruments.Select(static instrument => instrument.Name));
        throw new FormatException($"No instrument is called '{name}'. There are: {known}.");
    }

    /// <summary>
    /// Generates a note with a little reverb. The loudness is the same for all notes and instruments, so that the volumes in a score are
    /// comparable.
    /// </summary>
    /// <param name="key">MIDI note number as written in the score, before the instrument's transposition.</param>
    public Audio CreateNote(int key, double seconds)
    {
        var note = Generate(key + Transposition, seconds).Reverb(amount: .2, seconds: .5).Trim();
        return Loudness.Scale(note, Loudness.Gain(NoteLoudness - Loudness.Measure(note, cutoffFrequency: 120)));
    }

    // Creates an instrument whose recorded notes ring until they fade out by themselves.
    static Instrument Ringing(string name) => new(name, (key, _) => RecordedNotes.ForInstrument(name).CreateNote(key));

    // Creates an instrument whose recorded notes end after their written length.
    static Instrument Held(string name)
    {
        const double ReleaseSeconds = .06;
        return new(name, (key, seconds) => RecordedNotes.ForInstrument(name).CreateNote(key, seconds + ReleaseSeconds)) { IsHeld = true };
    }

    static Instrument Singer(string name, SpeechVoice voice) =>
        new(name, (key, seconds) => SynthesisedNotes.Sing(voice, key, seconds)) { IsHeld = true };

    /// <summary>Returns a copy of the instrument with a low-pass filter, which removes buzzing or out-of-tune overtones.</summary>
    /// <param name="cutoffRatio">Cut-off frequency of the filter, as a multiple of each note's frequency.</param>
    Instrument LowPassed(double cutoffRatio = 1.3) =>
        this with { Generate = (key, seconds) => Generate(key, seconds).LowPass(cutoffRatio * Pitch.FromMidiKey(key)) };
}
