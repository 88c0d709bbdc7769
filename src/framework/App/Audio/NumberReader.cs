namespace Mobbi;

/// <summary>Plays recordings of the spoken numbers from 1 to 10 in the app's language, or in English if a recording is missing.</summary>
/// <example section="Any scene" seen="SchoolDays/Class">`new NumberReader(source)`; with a bank, `PlayVO(3)`</example>
public class NumberReader
{
    const string audioPath = "VO";
    const string englishAudioPath = "VO/English";

    /// <summary>English number words, which the clip names contain in all languages.</summary>
    static readonly string[] numberWords = ["one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

    readonly SoundSource audioSource;

    // Recording of each number, starting with 1. Null if a number has no recording.
    readonly SoundClip?[] numberVOs;
    SoundClip? currentClip;

    /// <summary>Loads the recordings of the spoken numbers in the current language.</summary>
    /// <param name="missingVoicesFormat">Format string for the error that is logged if the language has no clips. {0} is the
    /// language.</param>
    public NumberReader(SoundSource audioSource,
        string missingVoicesFormat = "[NumberReader::InitializeNumbers] No localized VO for ({0}), falling back to English")
    {
        this.audioSource = audioSource;
        numberVOs = LoadClips(missingVoicesFormat);
    }

    /// <summary>Clip of a spoken number from 1 to 10, or null if there is none.</summary>
    public SoundClip? this[int number] => HasWord(number) ? numberVOs[number - 1] : null;

    static SoundClip?[] LoadClips(string missingVoicesFormat)
    {
        string language = Languages.CurrentName;
        var localClips = Sound.GetClipsInFolder($"{audioPath}/{language}");
        var englishClips = Sound.GetClipsInFolder(englishAudioPath);
        if (localClips.Count == 0)
        {
            Log.Error(string.Format(missingVoicesFormat, language));
            localClips = englishClips;
        }
        return [.. numberWords.Select((word, index) => FindLocalClip(word, number: index + 1) ?? FindEnglishClip(word))];

        SoundClip? FindLocalClip(string word, int number)
        {
            var clip = GetAudioClipContainingString(word, localClips);
            if (clip is null)
                Log.Error($"[NumberReader::InitializeNumbers] No localized audio for the number ({number}) in Language ({language})");
            return clip;
        }

        SoundClip? FindEnglishClip(string word) => GetAudioClipContainingString(word, englishClips);
    }

    /// <summary>Returns the first clip whose name contains the word, or null. Case-insensitive.</summary>
    public static SoundClip? GetAudioClipContainingString(string word, IReadOnlyList<SoundClip> clips) =>
        clips.FirstOrDefault(clip => clip.Name.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Plays a spoken number from 1 to 10 and interrupts any other number. Has no effect while the same number is still playing.
    /// </summary>
    public void PlayNumberVO(int number)
    {
        if (this[number] is not { } clip) return;
        if (audioSource.IsPlaying)
        {
            if (clip == currentClip) return;
            audioSource.Stop();
        }
        currentClip = clip;
        audioSource.PlayOneShot(clip);
    }

    /// <summary>Plays a spoken number from 1 to 10. Logs a warning if the number is out of range or has no recording.</summary>
    /// <returns>Duration of the clip in seconds, or 0 if nothing is played.</returns>
    public float Read(int number)
    {
        if (this[number] is not { } clip)
        {
            string problem = HasWord(number) ? "No localized AudioClip for number" : "Number to read is out of 1-10 range";
            Log.Warning($"[NumberReader::ReadNumber] {problem} ({number})");
            return 0;
        }
        audioSource.PlayOneShot(clip);
        return (float)clip.Seconds;
    }

    static bool HasWord(int number) => number >= 1 && number <= numberWords.Length;
}
