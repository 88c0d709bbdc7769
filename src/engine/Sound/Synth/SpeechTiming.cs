namespace Toybox.Synth;

/// <summary>
/// Calculates how long each sound in a syllable lasts. Consonants have fixed durations; vowels and pauses share the rest.
/// </summary>
static class SpeechTiming
{
    /// <summary>Letter for an unvoiced breath.</summary>
    public const char Breath = 'h';

    /// <summary>Letter for a pause.</summary>
    public const char Pause = '.';

    const double BreathSeconds = .05;
    const double MaxConsonantShare = .5;

    /// <summary>Returns the duration of each sound in a syllable, in seconds.</summary>
    public static double[] GetSoundSeconds(Syllable syllable)
    {
        const double MinSeconds = .001;
        double consonantSeconds = syllable.Sounds.Sum(ConsonantSeconds);
        // In a short syllable, the consonants are shorter too.
        double consonantPace = Math.Min(1, MaxConsonantShare * syllable.Seconds / Math.Max(MinSeconds, consonantSeconds));
        int vowelCount = syllable.Sounds.Count(letter => Vowel.IsVowel(letter) || letter == Pause);
        double vowelSeconds = (syllable.Seconds - consonantSeconds * consonantPace) / Math.Max(1, vowelCount);
        return [.. syllable.Sounds.Select(letter => IsConsonant(letter) ? ConsonantSeconds(letter) * consonantPace : vowelSeconds)];
    }

    static bool IsConsonant(char letter) => letter == Breath || Consonant.TryFind(letter, out _);

    static double ConsonantSeconds(char letter)
    {
        if (Consonant.TryFind(letter, out var consonant)) return consonant.Seconds;
        return letter == Breath ? BreathSeconds : 0;
    }
}
