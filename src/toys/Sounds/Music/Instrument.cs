using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Instrument that generates single notes.</summary>
/// <param name="Transposition">Offset from the written to the played pitch, in semitones. It allows scores to write the notes of all
/// instruments around middle C.</param>
/// <param name="IsHeld">Whether a note is held for its written length. If not, it fades out naturally.</param>
/// <param name="Generate">Generates a note. The arguments are its MIDI note number and its length in seconds.</param>
public sealed record Instrument(string Name, int Transposition, bool IsHeld, Func<int, double, Audio> Generate)
{
    /// <summary>
    /// Drums of a drum part and the letters that stand for them: bass drum (k), rim (s), shaker (h), brush (b), wood block (w), jingle
    /// bells (j) and tom (t).
    /// </summary>
    public const string DrumLetters = "kshbwjt";

    static readonly Instrument[] instruments =
    [
        CreateRecorded("marimba"),
        CreateRecorded("xylophone", transposition: 12),
        CreateLowPassed(CreateRecorded("glockenspiel", transposition: 12)),
        CreateLowPassed(CreateRecorded("musicbox", transposition: 12), cutoffRatio: 3),
        CreateRecorded("vibes"),
        CreateRecorded("kalimba"),
        CreateRecorded("bells"),
        CreateRecorded("steeldrum"),
        CreateRecorded("piano"),
        CreateRecorded("ukulele"),
        CreateRecorded("guitar"),
        CreateRecorded("banjo"),
        CreateRecorded("harp"),

        CreateRecorded("bass", transposition: -12, isHeld: true),
        CreateRecorded("flute", transposition: 12, isHeld: true),
        CreateRecorded("whistle", transposition: 12, isHeld: true),
        CreateLowPassed(CreateRecorded("clarinet", isHeld: true)),
        CreateRecorded("accordion", isHeld: true),
        CreateRecorded("strings", isHeld: true),
        CreateRecorded("horn", isHeld: true),
        CreateRecorded("bassoon", isHeld: true),

        new("drums", Transposition: 0, IsHeld: false, (key, _) => RecordedNotes.ForInstrument("drums")[key]),
        new("theremin", Transposition: 0, IsHeld: true, CreateThereminNote),
        new("pad", Transposition: 0, IsHeld: true, CreatePadNote),
        new("man", Transposition: -12, IsHeld: true, (key, seconds) => CreateSungNote(SpeechVoice.Man, key, seconds)),
        new("woman", Transposition: 0, IsHeld: true, (key, seconds) => CreateSungNote(SpeechVoice.Woman, key, seconds)),
        new("child", Transposition: 0, IsHeld: true, (key, seconds) => CreateSungNote(SpeechVoice.Child, key, seconds)),
    ];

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
        return Loudness.Scale(note, Loudness.Gain(-16 - Loudness.Measure(note, cutoffFrequency: 120)));
    }

    /// <summary>Creates an instrument that plays recorded notes. If necessary, the notes are transposed.</summary>
    static Instrument CreateRecorded(string name, int transposition = 0, bool isHeld = false) =>
        new(name, transposition, isHeld, (key, seconds) =>
        {
            double maxSeconds = isHeld ? seconds + .06 : double.MaxValue;
            return RecordedNotes.ForInstrument(name).CreateNote(key, maxSeconds);
        });

    /// <summary>Creates a mellower variant of an instrument. Some recordings have loud overtones that buzz or are out of tune.</summary>
    /// <param name="cutoffRatio">Cut-off frequency, as a multiple of the note's frequency.</param>
    static Instrument CreateLowPassed(Instrument bright, double cutoffRatio = 1.3) =>
        bright with { Generate = (key, seconds) => bright.Generate(key, seconds).LowPass(cutoffRatio * Pitch.FromMidiKey(key)) };

    static Audio CreateThereminNote(int key, double seconds)
    {
        // Each note starts slightly too low and slides up to its pitch.
        var pitch = CreateVibratoPitch(Pitch.FromMidiKey(key), seconds) * Exponential((0, .95), (.07, 1));
        return Oscillator.Sine(seconds, pitch) * FadeInOut(.06, .12);
    }

    static Audio CreatePadNote(int key, double seconds)
    {
        // Two tones that are slightly out of tune with each other sound fuller than one.
        double pitch = Pitch.FromMidiKey(key);
        var highTone = Oscillator.WarmSine(seconds, pitch * 1.002, overtones: .9);
        var lowTone = Oscillator.WarmSine(seconds, pitch * .998, overtones: .5);
        return (highTone + lowTone) * FadeInOut(.3, .45);
    }

    /// <summary>Generates a note that is sung on the syllable "la". Notes longer than .35 seconds have a longer vowel.</summary>
    static Audio CreateSungNote(SpeechVoice voice, int key, double seconds)
    {
        var singer = voice with { Pitch = Pitch.FromMidiKey(key), Vibrato = seconds > .4 ? .22 : .1, Breathiness = .09 };
        string sounds = seconds > .35 ? "laa" : "la";
        return singer.Say(new Syllable(sounds, Seconds: Math.Max(.14, seconds + .04), StartPitch: -.4, EndPitch: 0)) * FadeInOut(.01, .05);
    }

    /// <summary>Creates the frequency curve of a sung note. Long notes have a vibrato that starts after .25 seconds.</summary>
    static Curve CreateVibratoPitch(double pitch, double seconds)
    {
        const double ShortNoteSeconds = .35;
        if (seconds < ShortNoteSeconds) return pitch;
        return new Curve(length =>
        {
            var values = new float[length];
            for (int i = 0; i < length; i++)
            {
                double t = (double)i / Audio.SampleRate;
                double depth = .006 * Math.Clamp((t - .25) * 4, 0, 1);
                values[i] = (float)(pitch * (1 + depth * Math.Sin(Math.Tau * 5.1 * t)));
            }
            return values;
        });
    }
}
