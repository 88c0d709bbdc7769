using Mobbi;

namespace Toybox.Framework.Tests;

static class TestSoundBank
{
    /// <summary>
    /// Creates a sound bank with the one-shot sounds "Steps" and "Any", the loop "Engine", and the sound "Nothing", which has no clips. The
    /// three clips of the one-shot sounds last 1, 2 and 3 seconds.
    /// </summary>
    public static AudioSourceAsset Create()
    {
        var sceneObject = new SceneObject(name: "Sounds");
        // Template whose settings are copied to the sound source of each sound.
        sceneObject.Add<SoundSource>(source => source.SpatialBlend = .5f);
        SoundClip[] clips = [SilentClip.Create("1", seconds: 1), SilentClip.Create("2", seconds: 2), SilentClip.Create("3", seconds: 3)];
        return sceneObject.Add<AudioSourceAsset>(sounds => sounds.Assets =
        [
            new() { AudioID = "Steps", AudioType = AudioSourceAsset.AudioAssetType.SeqentialOneShot, AudioClips = clips, Volume = .5f },
            new() { AudioID = "Any", AudioType = AudioSourceAsset.AudioAssetType.RandomOneShot, AudioClips = clips },
            new()
            {
                AudioID = "Engine", AudioType = AudioSourceAsset.AudioAssetType.Loop,
                AudioClips = [SilentClip.Create("engine", seconds: 4)], Volume = .8f,
            },
            new() { AudioID = "Nothing" },
        ]);
    }
}
