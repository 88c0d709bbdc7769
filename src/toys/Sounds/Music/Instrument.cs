using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>How one note sounds.</summary>
/// <param name="Shift">Half-tones from the written to the heard note, so that every part is written around the middle C.</param>
/// <param name="Held">A held note lasts as long as it is written; a struck one rings as it likes.</param>
/// <param name="Generate">From a key and a length in seconds.</param>
public sealed record Instrument(string Name, int Shift, bool Held, Func<int, double, Audio> Generate)
{
    /// <summary>The letters of a drum line, all of them small: soft drum, rim, shaker, brush, block, jingle bells, tom.</summary>
    public const string Drums = "kshbwjt";

    static readonly Instrument[] instruments =
    [
        Recorded("marimba"), Recorded("xylophone", 12), LowPassed(Recorded("glockenspiel", 12)), LowPassed(Recorded("musicbox", 12), 3),
        Recorded("vibes"), Recorded("kalimba"), Recorded("bells"), Recorded("steeldrum"), Recorded("piano"),
        Recorded("ukulele"), Recorded("guitar"), Recorded("banjo"), Recorded("harp"),
        Recorded("bass", -12, isHeld: true), Recorded("flute", 12, isHeld: true), Recorded("whistle", 12, isHeld: true),
        LowPassed(Recorded("clarinet", isHeld: true)), Recorded("accordion", isHeld: true), Recorded("strings", isHeld: true),
        Recorded("horn", isHeld: true), Recorded("bassoon", isHeld: true),
        new("drums", 0, false, (key, _) => RecordedNotes.Of("drums")[key]),

        new("theremin", 0, true, (key, seconds) =>
            Oscillator.Sine(seconds, WithVibrato(Pitch.FromMidiKey(key), seconds) * Glide((0, .95), (.07, 1))) * Swell(.06, .12)),
        new("pad", 0, true, (key, seconds) => (Oscillator.WarmSine(seconds, Pitch.FromMidiKey(key) * 1.002, .9)
            + Oscillator.WarmSine(seconds, Pitch.FromMidiKey(key) * .998, .5)) * Swell(.3, .45)),
        new("man", -12, true, (key, seconds) => Sing(SpeechVoice.Man, Pitch.FromMidiKey(key), seconds)),
        new("woman", 0, true, (key, seconds) => Sing(SpeechVoice.Woman, Pitch.FromMidiKey(key), seconds)),
        new("child", 0, true, (key, seconds) => Sing(SpeechVoice.Child, Pitch.FromMidiKey(key), seconds)),
    ];

    /// <summary>One whose notes lie in a file of its name.</summary>
    static Instrument Recorded(string name, int shift = 0, bool isHeld = false) => new(name, shift, isHeld, (key, seconds) =>
        RecordedNotes.Of(name).Play(key, isHeld ? seconds + .06 : double.MaxValue));

    /// <summary>
    /// Less of what the recording has above the note: a reed's buzz around 2 kHz, the clang of struck metal, which was louder than the note
    /// and not even in tune with it.
    /// </summary>
    /// <param name="upTo">Tones up to this many times the pitch of the note stay as they are.</param>
    static Instrument LowPassed(Instrument bright, double upTo = 1.3) =>
        bright with { Generate = (key, seconds) => bright.Generate(key, seconds).LowPass(upTo * Pitch.FromMidiKey(key)) };

    public static Instrument Find(string name)
    {
        string known = string.Join(", ", instruments.Select(static instrument => instrument.Name));
        return instruments.FirstOrDefault(instrument => instrument.Name == name)
            ?? throw new FormatException($"No instrument is called '{name}'. There are: {known}.");
    }

    /// <summary>
    /// A finished note with a little room around it. All notes of all instruments are equally loud, so that the numbers
    /// in a score mean the same everywhere and no single note jumps out.
    /// </summary>
    public Audio Play(int key, double seconds)
    {
        var note = Generate(key + Shift, seconds).Reverb(.2, .5).Trim();
        return Loudness.Scale(note, Loudness.Gain(-16 - Loudness.Of(note, lowest: 120)));
    }

    /// <summary>"La", on one note. Longer ones open up and come alive.</summary>
    static Audio Sing(SpeechVoice voice, double pitch, double seconds) =>
        (voice with { Pitch = pitch, Vibrato = seconds > .4 ? .22 : .1, Breathiness = .09 })
            .Say(new Syllable(seconds > .35 ? "laa" : "la", Math.Max(.14, seconds + .04), -.4, 0)) * Swell(.01, .05);

    /// <summary>A player's vibrato comes in only after the note has settled.</summary>
    static Curve WithVibrato(double pitch, double seconds) => seconds < .35 ? pitch : new Curve(length =>
    {
        var values = new float[length];
        for (int i = 0; i < length; i++)
        {
            double t = (double)i / Audio.Rate;
            values[i] = (float)(pitch * (1 + .006 * Math.Clamp((t - .25) * 4, 0, 1) * Math.Sin(Math.Tau * 5.1 * t)));
        }
        return values;
    });
}
