namespace Toybox.Synth;

/// <summary>
/// One breath of babble. Sounds are letters: vowels as in <see cref="Vowel"/>, consonants as in <see cref="Consonant"/>,
/// 'h' for breath, '.' for a pause. Pitches are half-tones above the speaker's own.
/// </summary>
public readonly record struct Syllable(string Sounds, double Seconds, double StartPitch, double EndPitch, double Loudness = 1);
