namespace Toybox;

/// <summary>Stands in until somebody brings sounds.</summary>
sealed class EmptySoundLibrary : ISoundLibrary
{
    readonly SoundClip nothing = new("Nothing", Synth.Audio.Silence(.05));

    public void WarmUp() { }

    public SoundTraits TraitsOf(string name) => default;

    public SoundClip Find(string name, int take) => nothing;

    public IReadOnlyList<SoundClip> ClipsInFolder(string path) => [];

    public bool HasEvent(string name) => false;

    public void HandleEvent(string name, Transform? from) { }
}
