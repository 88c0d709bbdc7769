namespace Toybox.Synth;

/// <summary>Settings of a synthetic voice, for the speech of figures and the calls of animals.</summary>
public sealed record SpeechVoice
{
    /// <summary>Pitch of calm speech, in hertz.</summary>
    public double Pitch { get; init; } = 280;

    /// <summary>Size of the mouth: 0 is a man, 1 a woman, 2 a child and 2.5 a toddler.</summary>
    public double Age { get; init; } = 2;

    /// <summary>Factor for all formants, for mouths that no human has: 0.6 is a cow, 1.5 a kitten.</summary>
    public double FormantScale { get; init; } = 1;

    /// <summary>Volume of the breath, which makes a voice soft.</summary>
    public double Breathiness { get; init; } = .06;

    /// <summary>How much weaker every second pulse of the voice is: it sounds hoarse at first, then like a croak.</summary>
    public double Roughness { get; init; }

    /// <summary>Periodic change of the volume, as in a bleat, a purr or a snore: oscillations per second, and depth from 0 to 1.</summary>
    public (double Rate, double Depth) Tremolo { get; init; }

    /// <summary>Depth of the vibrato, in semitones.</summary>
    public double Vibrato { get; init; } = .15;

    /// <summary>Frequency above which the voice gets weaker, in hertz.</summary>
    public double CutoffFrequency { get; init; } = 1800;

    /// <summary>Factor for the changes of pitch within a phrase. With another value, the same phrase expresses another mood.</summary>
    public double Swing { get; init; } = 1;

    /// <summary>Speed of speech, as a factor.</summary>
    public double Pace { get; init; } = 1;

    public static readonly SpeechVoice Man = new() { Pitch = 125, Age = 0, CutoffFrequency = 1300 };
    public static readonly SpeechVoice Woman = new() { Pitch = 215, Age = 1, CutoffFrequency = 1500 };
    public static readonly SpeechVoice Child = new() { Pitch = 290, Age = 2 };
    public static readonly SpeechVoice Toddler = new() { Pitch = 345, Age = 2.45, Breathiness = .1 };

    /// <summary>Returns the sound of a phrase.</summary>
    public Audio Say(params Syllable[] syllables) => new FormantSynth(this).Say(syllables);

    /// <summary>Returns the sound of a single syllable with its own melody.</summary>
    /// <param name="pitches">Pitches at equal intervals, in semitones above the pitch of the voice.</param>
    public Audio Call(string sounds, double seconds, params double[] pitches) =>
        new FormantSynth(this).Say([new(sounds, seconds, pitches[0], pitches[^1])], pitches);
}
