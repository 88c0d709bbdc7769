namespace Toybox;

/// <summary>Empty sound library, used until the app sets its own.</summary>
sealed class EmptySoundLibrary : ISoundLibrary
{
    readonly SoundClip silence = new("Nothing", Synth.Audio.Silence(.05));

    public void WarmUp() { }

    public SoundTraits GetTraits(string name) => default;

    public SoundClip Find(string name, int take) => silence;

    public IReadOnlyList<SoundClip> GetClipsInFolder(string path) => [];

    public bool HasEvent(string name) => false;

    public void HandleEvent(string name, Transform? from) { }
}
