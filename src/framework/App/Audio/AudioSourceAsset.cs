namespace Mobbi;

/// <summary>Sounds that are played by an id, each from a source of its own that is set like the template beside it.</summary>
public class AudioSourceAsset : Component
{
    const string NumberReaderName = "NUMBERS_VO";

    // Seconds in which all falls silent when the place is left.
    const float LeaveFadeDuration = .4f;

    /// <summary>Its place. While that is away nothing plays and every length is 0. With none it always plays.</summary>
    public TransitionData? transitionData;

    /// <summary>The template, on this object if no other is set. It never plays itself.</summary>
    public SoundSource AudioSource = null!;

    /// <summary>Makes the spoken numbers ready at the start, and not with the first one.</summary>
    public bool prealoadNumbersVO;

    public List<AudioAsset> Assets = [];

    NumberReader? numberReader;

    public enum AudioAssetType
    {
        /// <summary>The first clip, round and round.</summary>
        Loop,

        /// <summary>The first clip.</summary>
        OneShot,

        /// <summary>Any of the clips.</summary>
        RandomOneShot,

        /// <summary>One clip after the other, and then from the first one again.</summary>
        SeqentialOneShot,
    }

    public sealed class AudioAsset
    {
        /// <summary>Letter case does not matter.</summary>
        public string AudioID = "";
        public AudioAssetType AudioType = AudioAssetType.OneShot;
        public SoundClip[] AudioClips = [];
        public float Volume = 1;

        internal SoundSource? AudioSource;
        internal int AudioIndex;
        internal Coroutine? FadeCoroutine;
    }

    bool IsSceneInactive => transitionData is { IsActiveScene: false };

    /// <param name="fadeDuration">Seconds until a loop is as loud as it should be.</param>
    /// <param name="pitch">0 and less leave it as it is.</param>
    /// <returns>The seconds that the clip lasts; 0 if there is none.</returns>
    public float Play(string audioId, Transform parent, float fadeDuration, float pitch)
    {
        if (IsSceneInactive || Find(audioId) is not { AudioClips.Length: > 0 } asset) return 0;
        var source = asset.AudioSource = asset.AudioSource.OrNull() ?? Clone(asset.AudioID);
        source.Transform.SetParent(parent, keepWorld: false);
        source.Transform.LocalPosition = default;
        if (pitch > 0) source.Pitch = pitch;
        var clip = ChooseClip(asset);
        source.Loops = asset.AudioType == AudioAssetType.Loop;
        // A fade that is still on its way would end the new sound too.
        asset.FadeCoroutine?.Stop();
        if (!source.Loops)
        {
            source.Volume = asset.Volume;
            source.PlayTake(clip);
            Prepare(asset);
            return DurationOf(asset, clip);
        }
        source.Clip = clip;
        if (source.IsPaused) source.Resume();
        else if (!source.IsPlaying) source.Play();
        Fade(asset, source, 0, asset.Volume, fadeDuration);
        return DurationOf(asset, clip);
    }

    public float Play(string audioId) => Play(audioId, AudioSource.Transform, 0, -1);

    public float Play(string audioId, float fadeDuration) => Play(audioId, AudioSource.Transform, fadeDuration, -1);

    public float Play(string audioId, Transform parent) => Play(audioId, parent, 0, -1);

    /// <summary>Plays the id that is named like the member.</summary>
    public float Play<TId>(TId audioId, float fadeDuration = 0) where TId : struct, Enum => Play(Enum.GetName(audioId) ?? "", fadeDuration);

    public float PlayPitched(string audioId, float pitch) => Play(audioId, AudioSource.Transform, 0, pitch);

    /// <summary>Speaks a number from one to ten.</summary>
    public float Play(int number) => IsSceneInactive ? 0 : (numberReader ??= new(CloneForNumbers())).Read(number);

    /// <summary>The next one in turn is the first again.</summary>
    public void ResetAudio(string audioId)
    {
        if (Find(audioId) is { } asset) asset.AudioIndex = 0;
    }

    public void Stop(string audioId, float fadeDuration = 0) => FadeOut(audioId, fadeDuration, static source => source.Stop());

    public void Stop<TId>(TId audioId, float fadeDuration = 0) where TId : struct, Enum => Stop(Enum.GetName(audioId) ?? "", fadeDuration);

    /// <summary>A loop that is played again later goes on where it was.</summary>
    public void Pause(string audioId, float fadeDuration = 0) => FadeOut(audioId, fadeDuration, static source => source.Pause());

    public void StopAll(float fade)
    {
        foreach (var asset in Assets)
            if (asset.AudioSource.OrNull() is { IsPlaying: true }) Stop(asset.AudioID, fade);
    }

    public SoundSource? GetAudioSource(string audioId) => Find(audioId)?.AudioSource;

    public SoundClip[]? GetAudioClips(string audioId) => Find(audioId)?.AudioClips;

    protected override void OnCreated()
    {
        AudioSource = AudioSource.OrNull() ?? Object.GetOrAdd<SoundSource>();
        AudioSource.IsEnabled = false;
        if (transitionData is null) return;
        transitionData.OnTransitionAway += HandleTransitionAway;
        transitionData.OnTransitionIn += Prepare;
    }

    protected override void OnStarted()
    {
        if (prealoadNumbersVO) numberReader ??= new(CloneForNumbers());
        if (!IsSceneInactive) Prepare();
    }

    void HandleTransitionAway()
    {
        if (IsActiveAndEnabled) StopAll(LeaveFadeDuration);
    }

    // A sound has to be made before its exact length is known, and no frame should wait for that: the length that a list expects will do,
    // or that of another recording of the same name.
    static float DurationOf(AudioAsset asset, SoundClip clip)
    {
        if (clip.ExpectedSeconds is { } expected) return expected;
        if (!World.IsRealTime || clip.IsLengthKnown) return (float)clip.Seconds;
        if (clip.Loops) return 0;
        foreach (var take in asset.AudioClips)
            if (take.IsLengthKnown && take.Name == clip.Name) return (float)take.Seconds;
        return (float)clip.Seconds;
    }

    // Sounds are made before they are needed, because playing one answers how long it lasts.
    void Prepare()
    {
        foreach (var asset in Assets) Prepare(asset);
    }

    static void Prepare(AudioAsset asset)
    {
        if (!World.IsRealTime || asset.AudioClips.Length == 0) return;
        asset.AudioClips[asset.AudioIndex % asset.AudioClips.Length].QueuePreparation();
        if (asset.AudioType != AudioAssetType.RandomOneShot) return;
        foreach (var clip in asset.AudioClips) clip.QueuePreparation();
    }

    static SoundClip ChooseClip(AudioAsset asset)
    {
        var clips = asset.AudioClips;
        if (asset.AudioType == AudioAssetType.RandomOneShot) return Chance.Pick(clips);
        if (asset.AudioType != AudioAssetType.SeqentialOneShot) return clips[0];
        var clip = clips[asset.AudioIndex % clips.Length];
        asset.AudioIndex = (asset.AudioIndex + 1) % clips.Length;
        return clip;
    }

    void Fade(AudioAsset asset, SoundSource source, float from, float to, float seconds, Action? onComplete = null) =>
        Over(ref asset.FadeCoroutine, seconds, progress => source.Volume = Blend.Lerp(from, to, progress), onComplete);

    void FadeOut(string audioId, float fadeDuration, Action<SoundSource> end)
    {
        if (Find(audioId) is { } asset && asset.AudioSource.OrNull() is { } source)
            Fade(asset, source, source.Volume, 0, fadeDuration, () => end(source));
    }

    AudioAsset? Find(string audioId)
    {
        foreach (var asset in Assets)
            if (asset.AudioID.Equals(audioId, StringComparison.OrdinalIgnoreCase)) return asset;
        return null;
    }

    SoundSource CloneForNumbers()
    {
        var source = Clone(NumberReaderName);
        source.Transform.SetParent(AudioSource.Transform, keepWorld: false);
        return source;
    }

    SoundSource Clone(string name)
    {
        var source = new SceneObject(name, Transform).Add<SoundSource>();
        source.CopySettings(AudioSource);
        return source;
    }
}
