namespace Toybox.Synth;

/// <summary>
/// Converts letters to synthesis parameters, with formants that suit the speaker's mouth. Smaller mouths have higher formants.
/// </summary>
sealed class Mouth(SpeechVoice speaker)
{
    // Vowel that shapes the mouth during a breath or pause if no vowel follows.
    const char NeutralVowel = '@';

    /// <summary>Returns the synthesis parameters for a letter of a syllable.</summary>
    public VoiceFrame CreateFrame(Syllable syllable, int letterIndex)
    {
        char letter = syllable.Sounds[letterIndex];
        // During a breath or pause, the mouth already has the shape of the next vowel (coarticulation).
        char vowel = syllable.Sounds.Skip(letterIndex).FirstOrDefault(Vowel.IsVowel, NeutralVowel);
        var frame = Consonant.TryFind(letter, out var consonant) ? CreateConsonantFrame(consonant) : CreateVowelFrame(letter, vowel);
        frame.Voice *= syllable.Loudness;
        frame.Breath *= syllable.Loudness;
        return frame;
    }

    VoiceFrame CreateConsonantFrame(Consonant consonant) => new()
    {
        Formants = consonant.Formants * speaker.ConsonantScale,
        Voice = consonant.Voice,
        Breath = consonant.Breath,
        Hiss = consonant.Hiss,
        HissPitch = consonant.HissPitch,
    };

    // The letter is a vowel, a breath or a pause. The vowel determines the formants.
    VoiceFrame CreateVowelFrame(char letter, char vowel) => new()
    {
        Formants = Vowel.GetFormants(vowel, speaker.Age) * speaker.FormantScale,
        Voice = letter is SpeechTiming.Breath or SpeechTiming.Pause ? 0 : 1,
        Breath = letter switch
        {
            SpeechTiming.Breath => .45,
            SpeechTiming.Pause => 0,
            _ => speaker.Breathiness,
        },
    };
}
