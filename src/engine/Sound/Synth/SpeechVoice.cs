namespace Toybox.Synth;

/// <summary>A mouth and the cords behind it. Figures babble and beasts call with the same few numbers.</summary>
public sealed record SpeechVoice
{
    /// <summary>The pitch of calm talk, in hertz.</summary>
    public double Pitch { get; init; } = 280;
    /// <summary>0 a man's mouth, 1 a woman's, 2 a child's, 2.5 a toddler's.</summary>
    public double Age { get; init; } = 2;
    /// <summary>A longer or shorter mouth than people have: 0.6 a cow, 1.5 a kitten.</summary>
    public double FormantScale { get; init; } = 1;
    /// <summary>Air that slips past the cords; it makes a voice soft.</summary>
    public double Breathiness { get; init; } = .06;
    /// <summary>Every second pulse is weaker: hoarse, then a croak.</summary>
    public double Roughness { get; init; }
    /// <summary>Flutter of the loudness, as in a bleat, a purr or a snore: times a second, and depth.</summary>
    public (double Rate, double Depth) Tremolo { get; init; }
    /// <summary>Vibrato in half-tones.</summary>
    public double Vibrato { get; init; } = .15;
    /// <summary>Where the voice begins to lose its edge, in hertz.</summary>
    public double CutoffFrequency { get; init; } = 1800;

    /// <summary>How far the melody of a line swings, and how fast it is said: who says the same again says it in another mood.</summary>
    public double Swing { get; init; } = 1;
    public double Pace { get; init; } = 1;

    public static readonly SpeechVoice Man = new() { Pitch = 125, Age = 0, CutoffFrequency = 1300 };
    public static readonly SpeechVoice Woman = new() { Pitch = 215, Age = 1, CutoffFrequency = 1500 };
    public static readonly SpeechVoice Child = new() { Pitch = 290, Age = 2 };
    public static readonly SpeechVoice Toddler = new() { Pitch = 345, Age = 2.45, Breathiness = .1 };

    public Audio Say(params Syllable[] syllables) => new FormantSynth(this).Say(syllables);

    /// <summary>One sound with a pitch curve of its own, in half-tones at even times.</summary>
    public Audio Call(string sounds, double seconds, params double[] pitches) =>
        new FormantSynth(this).Say([new(sounds, seconds, pitches[0], pitches[^1])], pitches);
}
