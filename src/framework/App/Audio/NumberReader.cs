namespace Mobbi;

/// <summary>Speaks the numbers from one to ten in the language of the app, and those that it lacks in English.</summary>
/// <example when="For every scene" seen="SchoolDays/Class">`new NumberReader(source)`; with a bank, `PlayVO(3)`</example>
public class NumberReader
{
    const string audioPath = "VO";
    const string englishAudioPath = "VO/English";

    /// <summary>The word by which the recording of each number is found, whatever the language.</summary>
    static readonly string[] numberWords = ["one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

    readonly SoundSource audioSource;
    readonly SoundClip?[] numberVOs = new SoundClip?[numberWords.Length + 1];
    SoundClip? currentClip;

    /// <param name="noVoices">What the log says when nobody speaks the language; {0} is its name.</param>
    public NumberReader(SoundSource audioSource,
        string noVoices = "[NumberReader::InitializeNumbers] No localized VO for ({0}), falling back to English")
    {
        this.audioSource = audioSource;
        string language = Languages.Current;
        var clips = Sound.ClipsInFolder($"{audioPath}/{language}");
        if (clips.Count == 0)
        {
            Log.Error(string.Format(noVoices, language));
            clips = Sound.ClipsInFolder(englishAudioPath);
        }
        for (int number = 1; number <= numberWords.Length; number++)
        {
            string word = numberWords[number - 1];
            numberVOs[number] = GetAudioClipContainingString(word, clips);
            if (numberVOs[number] is not null) continue;
            Log.Error($"[NumberReader::InitializeNumbers] No localized audio for the number ({number}) in Language ({language})");
            numberVOs[number] = GetAudioClipContainingString(word, Sound.ClipsInFolder(englishAudioPath));
        }
    }

    /// <summary>The recording of a number from one to ten; none for others.</summary>
    public SoundClip? this[int number] => number >= 1 && number < numberVOs.Length ? numberVOs[number] : null;

    /// <summary>The first whose name has the word in it, however it is written.</summary>
    public static SoundClip? GetAudioClipContainingString(string word, IReadOnlyList<SoundClip> clips) =>
        clips.FirstOrDefault(clip => clip.Name.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Speaks a number in the place of whatever the source is speaking, but does not begin the same one again. About others than one to ten
    /// it is silent.
    /// </summary>
    public void PlayNumberVO(int number)
    {
        if (this[number] is not { } clip) return;
        if (audioSource.IsPlaying)
        {
            if (clip == currentClip) return;
            audioSource.Stop();
        }
        audioSource.PlayOneShot(currentClip = clip);
    }

    /// <returns>How many seconds it takes; 0 if there is nothing to hear.</returns>
    public float Read(int number)
    {
        if (number < 1 || number > numberWords.Length)
            Log.Warning($"[NumberReader::ReadNumber] Number to read is out of 1-10 range ({number})");
        else if (numberVOs[number] is not { } clip) Log.Warning($"[NumberReader::ReadNumber] No localized AudioClip for number ({number})");
        else
        {
            audioSource.PlayOneShot(clip);
            return (float)clip.Seconds;
        }
        return 0;
    }
}
