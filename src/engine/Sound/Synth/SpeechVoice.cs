namespace Toybox.Synth;

/// <summary>Settings of a synthetic voice, for human speech and animal calls.</summary>
public sealed record SpeechVoice
{
    // Ratio between the formants of a woman and a man, and of a child and a woman.
    const double FormantGrowth = 1.17;

    /// <summary>Base pitch of calm speech, in hertz.</summary>
    public double Pitch { get; init; } = 280;

    /// <summary>Size of the vocal tract, given as an age: 0 is a man, 1 a woman, 2 a child and 2.5 a toddler.</summary>
    public double Age { get; init; } = 2;

    /// <summary>Multiplier for all formants, which simulates the mouths of animals: 0.6 for a cow, 1.5 for a kitten.</summary>
    public double FormantScale { get; init; } = 1;

    /// <summary>Volume of the breath noise, which softens the voice.</summary>
    public double Breathiness { get; init; } = .06;

    /// <summary>Roughness of the voice: 0 is clear, low values are hoarse, and high values croak.</summary>
    public double Roughness { get; init; }

    /// <summary>Tremolo, for example for a bleat, a purr or a snore: rate in hertz, and depth from 0 to 1.</summary>
    public (double Rate, double Depth) Tremolo { get; init; }

    /// <summary>Depth of the vibrato, in semitones.</summary>
    public double Vibrato { get; init; } = .15;

    /// <summary>Cutoff frequency of the voice's low-pass filter, in hertz.</summary>
    public double CutoffFrequency { get; init; } = 1800;

    /// <summary>Multiplier for the pitch range of the intonation, which can change the mood of a phrase.</summary>
    public double PitchRange { get; init; } = 1;

    /// <summary>Speaking rate multiplier.</summary>
    public double Pace { get; init; } = 1;

    /// <summary>Formant multiplier for consonants, which are defined for a male voice. Smaller mouths have higher formants.</summary>
    internal double ConsonantScale => FormantScale * Math.Pow(FormantGrowth, Age);

    public static readonly SpeechVoice Man = new() { Pitch = 125, Age = 0, CutoffFrequency = 1300 };
    public static readonly SpeechVoice Woman = new() { Pitch = 215, Age = 1, CutoffFrequency = 1500 };
    public static readonly SpeechVoice Child = new() { Pitch = 290, Age = 2 };
    public static readonly SpeechVoice Toddler = new() { Pitch = 345, Age = 2.45, Breathiness = .1 };

    /// <summary>Synthesises a phrase.</summary>
    public Audio Say(params Syllable[] syllables) => new FormantSynth(this).Say(syllables);

    /// <summary>Synthesises a one-syllable call with a melody, for example for an animal.</summary>
    /// <param name="sounds">Phonemes of the syllable.</param>
    /// <param name="pitches">Melody: pitches at equal intervals, in semitones above the pitch of the voice.</param>
    public Audio Call(string sounds, double seconds, params double[] pitches) =>
        new FormantSynth(this).Say([new(sounds, seconds, pitches[0], pitches[^1])], pitches);
}
