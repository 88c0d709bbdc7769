using Mobbi;
using Mobbi.Settings;
using Quillmark.Core;
using R3;
using Toybox.Synth;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests with a small sound library. Also records logged warnings.</summary>
public abstract class AppSoundTestBase : IDisposable
{
    // Difference in length between the recordings of two successive numbers.
    protected const double SecondsPerNumber = .1;

    protected readonly List<string> lines = [];

    readonly ISoundLibrary previousLibrary = Sound.Library;

    protected AppSoundTestBase()
    {
        World.Start();
        Sound.Library = new StubSoundLibrary();
        Log.LineWritten += AddLine;
    }

    public virtual void Dispose()
    {
        Log.LineWritten -= AddLine;
        World.End();
        Sound.Library = previousLibrary;
    }

    protected static SoundClip CreateClip(string name, double seconds = 1) => new(name, Audio.Silence(seconds));

    protected static void DisableMusic()
    {
        ServiceContainer.AddService<SettingsService>(MobbiSettingsService.Instance);
        MobbiSettingsService.Instance.StoreSetting(PreferenceKeys.BackgroundMusic, false);
    }

    protected static SoundSource AddSource(string name, SoundClip? clip = null) =>
        new SceneObject(name).Add<SoundSource>(source => source.Clip = clip);

    /// <summary>Adds an audio asset with two one-shot sounds, a loop, and a sound without clips. Its sound source is a prefab.</summary>
    protected static AudioSourceAsset AddAudioAsset()
    {
        var sceneObject = new SceneObject(name: "Sounds");
        sceneObject.Add<SoundSource>(source => source.SpatialBlend = .5f);
        SoundClip[] clips = [CreateClip("1", seconds: 1), CreateClip("2", seconds: 2), CreateClip("3", seconds: 3)];
        return sceneObject.Add<AudioSourceAsset>(sounds => sounds.Assets =
        [
            new() { AudioID = "Steps", AudioType = AudioSourceAsset.AudioAssetType.SeqentialOneShot, AudioClips = clips, Volume = .5f },
            new() { AudioID = "Any", AudioType = AudioSourceAsset.AudioAssetType.RandomOneShot, AudioClips = clips },
            new()
            {
                AudioID = "Engine", AudioType = AudioSourceAsset.AudioAssetType.Loop,
                AudioClips = [CreateClip("engine", seconds: 4)], Volume = .8f,
            },
            new() { AudioID = "Nothing" },
        ]);
    }

    void AddLine(Log.Line line)
    {
        if (line.Level > Log.Level.Info) lines.Add(line.Text);
    }

    /// <summary>
    /// Test double of the sound library, which returns silent clips. The spoken English numbers have different lengths, so that tests can
    /// distinguish them.
    /// </summary>
    sealed class StubSoundLibrary : ISoundLibrary
    {
        static readonly string[] numbers = ["one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

        public void WarmUp() { }

        public SoundTraits GetTraits(string name) => default;

        public SoundClip Find(string name, int take) => CreateClip(name);

        public IReadOnlyList<SoundClip> GetClipsInFolder(string path) =>
            path == "VO/English"
                ? [.. numbers.Select((name, i) => CreateClip($"VO_{name.ToUpperInvariant()}", SecondsPerNumber * (i + 1)))]
                : [];

        public bool HasEvent(string name) => false;

        public void HandleEvent(string name, Transform? from) { }
    }
}
