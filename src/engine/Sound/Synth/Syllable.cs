namespace Toybox.Synth;

/// <summary>Syllable spoken by a synthetic voice.</summary>
/// <param name="Sounds">Phonemes: vowels as in <see cref="Vowel"/>, consonants as in <see cref="Consonant"/>, 'h' for a breath, and '.' for
/// a pause.</param>
/// <param name="StartPitch">Pitch at the start, in semitones above the pitch of the voice.</param>
/// <param name="EndPitch">Pitch at the end, in semitones above the pitch of the voice.</param>
public readonly record struct Syllable(string Sounds, double Seconds, double StartPitch, double EndPitch, double Loudness = 1)
{
    /// <summary>Creates a silent syllable.</summary>
    public static Syllable Pause(double seconds) => new(".", seconds, StartPitch: 0, EndPitch: 0, Loudness: 0);
}
