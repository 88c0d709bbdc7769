namespace Toybox.Framework.Tests;

/// <summary>
/// Test double for the sound library that returns silent clips. The recordings of the English numbers differ in length, so that tests can
/// tell them apart.
/// </summary>
sealed class StubSoundLibrary : ISoundLibrary
{
    /// <summary>Difference in length between the recordings of two successive numbers, in seconds.</summary>
    public const double SecondsPerNumber = .1;

    static readonly string[] numbers = ["ONE", "TWO", "THREE", "FOUR", "FIVE", "SIX", "SEVEN", "EIGHT", "NINE", "TEN"];
    static readonly SoundClip[] numberClips =
        [.. numbers.Select(static (name, i) => SilentClip.Create($"VO_{name}", SecondsPerNumber * (i + 1)))];

    public void WarmUp() { }

    public SoundTraits GetTraits(string name) => default;

    public SoundClip Find(string name, int take) => SilentClip.Create(name);

    public IReadOnlyList<SoundClip> GetClipsInFolder(string path) => path == "VO/English" ? numberClips : [];

    public bool HasEvent(string name) => false;

    public void HandleEvent(string name, Transform? from) { }
}
