namespace Mobbi.TrainSetGo;

/// <summary>Counts to five in the language of the app. A number being spoken is not begun again; another cuts it short.</summary>
public class NumberVOController_TSG : Component
{
    const string Folder = "VO/";

    /// <summary>The word by which the recording of each number is found. Nobody says zero.</summary>
    public string[] numberVOStrings = ["", "one", "two", "three", "four", "five"];

    SoundClip?[] numberVOs = [];
    SoundClip? currentClip;
    SoundSource numberVOAudioSource = null!;

    public void LoadLocalizedVO()
    {
        string language = Languages.Current;
        var clips = Sound.Folder(Folder + language);
        if (clips.Count == 0)
        {
            Log.Error($"No local VO for ({language}), falling back to English");
            clips = Sound.Folder(Folder + "English");
        }
        numberVOs = new SoundClip?[numberVOStrings.Length];
        for (int i = 1; i < numberVOs.Length; i++)
        {
            numberVOs[i] = GetAudioClipContainingString(numberVOStrings[i], clips);
            if (numberVOs[i] is null) Log.Error($"No VO for the number {i} in ({language})");
        }
    }

    /// <summary>Says a number from 1 to 5; about others it is silent.</summary>
    public void PlayNumberVO(int number)
    {
        if (number < 0 || number >= numberVOs.Length || numberVOs[number] is not { } clip) return;
        if (numberVOAudioSource.IsPlaying)
        {
            if (clip == currentClip) return;
            numberVOAudioSource.Stop();
        }
        numberVOAudioSource.PlayOneShot(clip);
        currentClip = clip;
    }

    /// <summary>The first whose name has the word in it, however it is written.</summary>
    public SoundClip? GetAudioClipContainingString(string str, IReadOnlyList<SoundClip> clips) =>
        clips.FirstOrDefault(clip => clip.Name.Contains(str, StringComparison.OrdinalIgnoreCase));

    protected override void OnCreated()
    {
        numberVOAudioSource = Object.GetOrAdd<SoundSource>();
        LoadLocalizedVO();
    }
}
