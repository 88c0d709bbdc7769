namespace Mobbi;

/// <summary>Speaks the numbers from one to ten in the language of the app, or else in English.</summary>
public class NumberReader
{
    const string audioPath = "VO", englishAudioPath = "VO/English";

    static readonly string[] words = ["one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

    readonly SoundSource audioSource;
    readonly SoundClip?[] numberVOs = new SoundClip?[words.Length + 1];

    /// <param name="noVoices">What the log says when nobody speaks the language; {0} is its name.</param>
    public NumberReader(SoundSource audioSource,
        string noVoices = "[NumberReader::InitializeNumbers] No localized VO for ({0}), falling back to English")
    {
        this.audioSource = audioSource;
        string language = Languages.Current;
        var clips = Sound.Folder($"{audioPath}/{language}");
        if (clips.Count == 0)
        {
            Log.Error(string.Format(noVoices, language));
            clips = Sound.Folder(englishAudioPath);
        }
        for (int number = 1; number <= words.Length; number++)
        {
            numberVOs[number] = clips.FirstOrDefault(clip => clip.Name.ToLowerInvariant().Contains(words[number - 1]));
            if (numberVOs[number] is null)
                Log.Error($"[NumberReader::InitializeNumbers] No localized audio for the number ({number}) in Language ({language})");
        }
    }

    /// <returns>How many seconds it takes; 0 if there is nothing to hear.</returns>
    public float Read(int number)
    {
        if (number < 1 || number > words.Length) Log.Warning($"[NumberReader::ReadNumber] Number to read is out of 1-10 range ({number})");
        else if (numberVOs[number] is not { } clip) Log.Warning($"[NumberReader::ReadNumber] No localized AudioClip for number ({number})");
        else
        {
            audioSource.PlayOneShot(clip);
            return (float)clip.Seconds;
        }
        return 0;
    }
}
