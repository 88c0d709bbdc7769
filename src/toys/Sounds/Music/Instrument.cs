using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Instrument that generates single notes.</summary>
/// <param name="Transposition">Transposition in semitones. It allows scores to write the notes of all instruments around middle C.</param>
/// <param name="IsHeld">Whether a note is held for its written length. Otherwise, it fades out naturally.</param>
/// <param name="Generate">Generates a note. The arguments are its MIDI key and its length in seconds.</param>
public sealed record Instrument(string Name, int Transposition, bool IsHeld, Func<int, double, Audio> Generate)
{
    /// <summary>
    /// Letters for the notes of a drum part: bass drum (k), rim (s), shaker (h), brush (b), wood block (w), jingle bells (j) and tom (t).
    /// </summary>
    public const string Drums = "kshbwjt";

    static readonly Instrument[] instruments =
    [
        CreateRecorded("marimba"), CreateRecorded("xylophone", 12), CreateLowPassed(CreateRecorded("glockenspiel", 12)),
        CreateLowPassed(CreateRecorded("musicbox", 12), 3),
        CreateRecorded("vibes"), CreateRecorded("kalimba"), CreateRecorded("bells"), CreateRecorded("steeldrum"), CreateRecorded("piano"),
        CreateRecorded("ukulele"), CreateRecorded("guitar"), CreateRecorded("banjo"), CreateRecorded("harp"),
        CreateRecorded("bass", -12, isHeld: true), CreateRecorded("flute", 12, isHeld: true), CreateRecorded("whistle", 12, isHeld: true),
        CreateLowPassed(CreateRecorded("clarinet", isHeld: true)), CreateRecorded("accordion", isHeld: true),
        CreateRecorded("strings", isHeld: true),
        CreateRecorded("horn", isHeld: true), CreateRecorded("bassoon", isHeld: true),
        new("drums", 0, false, (key, _) => RecordedNotes.ForInstrument("drums")[key]),

        new("theremin", 0, true, (key, seconds) =>
            Oscillator.Sine(seconds, WithVibrato(Pitch.FromMidiKey(key), seconds) * Exponential((0, .95), (.07, 1))) * FadeInOut(.06, .12)),
        new("pad", 0, true, (key, seconds) => (Oscillator.WarmSine(seconds, Pitch.FromMidiKey(key) * 1.002, .9)
            + Oscillator.WarmSine(seconds, Pitch.FromMidiKey(key) * .998, .5)) * FadeInOut(.3, .45)),
        new("man", -12, true, (key, seconds) => CreateSungNote(SpeechVoice.Man, Pitch.FromMidiKey(key), seconds)),
        new("woman", 0, true, (key, seconds) => CreateSungNote(SpeechVoice.Woman, Pitch.FromMidiKey(key), seconds)),
        new("child", 0, true, (key, seconds) => CreateSungNote(SpeechVoice.Child, Pitch.FromMidiKey(key), seconds)),
    ];

    /// <summary>Creates an instrument that plays recorded notes. If necessary, the notes are transposed.</summary>
    static Instrument CreateRecorded(string name, int shift = 0, bool isHeld = false) => new(name, shift, isHeld, (key, seconds) =>
        RecordedNotes.ForInstrument(name).CreateNote(key, isHeld ? seconds + .06 : double.MaxValue));

    /// <summary>Creates a mellower variant of an instrument. Some recordings have loud overtones that buzz or are out of tune.</summary>
    /// <param name="upTo">Cut-off frequency, as a multiple of the note's frequency.</param>
    static Instrument CreateLowPassed(Instrument bright, double upTo = 1.3) =>
        bright with { Generate = (key, seconds) => bright.Generate(key, seconds).LowPass(upTo * Pitch.FromMidiKey(key)) };

    /// <summary>Returns the instrument with a name. Throws a <see cref="FormatException"/> if there is none.</summary>
    public static Instrument Find(string name)
    {
        string known = string.Join(", ", instruments.Select(static instrument => instrument.Name));
        return instruments.FirstOrDefault(instrument => instrument.Name == name)
            ?? throw new FormatException($"No instrument is called '{name}'. There are: {known}.");
    }

    /// <summary>
    /// Generates a note with a little reverb. All notes of all instruments have the same loudness, so that volumes in a score are
    /// comparable.
    /// </summary>
    /// <param name="key">MIDI key as written in the score, before the instrument's transposition.</param>
    public Audio CreateNote(int key, double seconds)
    {
        var note = Generate(key + Transposition, seconds).Reverb(.2, .5).Trim();
        return Loudness.Scale(note, Loudness.Gain(-16 - Loudness.Measure(note, lowest: 120)));
    }

    /// <summary>Generates a note that is sung on the syllable "la". Notes longer than .35 seconds have a longer vowel.</summary>
    static Audio CreateSungNote(SpeechVoice voice, double pitch, double seconds) =>
        (voice with { Pitch = pitch, Vibrato = seconds > .4 ? .22 : .1, Breathiness = .09 })
            .Say(new Syllable(seconds > .35 ? "laa" : "la", Math.Max(.14, seconds + .04), -.4, 0)) * FadeInOut(.01, .05);

    /// <summary>Returns the frequency of a note over time. Long notes have a vibrato that starts after .25 seconds.</summary>
    static Curve WithVibrato(double pitch, double seconds) => seconds < .35 ? pitch : new Curve(length =>
    {
        var values = new float[length];
        for (int i = 0; i < length; i++)
        {
            double t = (double)i / Audio.SampleRate;
            values[i] = (float)(pitch * (1 + .006 * Math.Clamp((t - .25) * 4, 0, 1) * Math.Sin(Math.Tau * 5.1 * t)));
        }
        return values;
    });
}
