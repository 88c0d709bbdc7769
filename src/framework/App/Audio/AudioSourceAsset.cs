namespace Mobbi;

/// <summary>Sound bank that plays sounds by ID. Each sound has its own sound source, with settings copied from a shared template.</summary>
public class AudioSourceAsset : Component
{
    const string NumberReaderName = "NUMBERS_VO";

    // Fade-out duration of a sound bank's sounds when the player leaves the sub-scene, in seconds.
    const float TransitionFadeDuration = .4f;

    /// <summary>
    /// The sub-scene to which the sound bank belongs. While the player is elsewhere, no sounds are played and all durations are 0. If null,
    /// sounds are always played.
    /// </summary>
    public TransitionData? transitionData;

    /// <summary>
    /// Template for the settings of all sound sources. By default, the sound source on this object. The template itself never plays.
    /// </summary>
    public SoundSource AudioSource = null!;

    /// <summary>Whether to load the spoken numbers when the scene starts, instead of when the first number is played.</summary>
    public bool prealoadNumbersVO;

    public List<AudioAsset> Assets = [];

    // Player for the spoken numbers. Null until they are loaded.
    NumberReader? numberReader;

    public enum AudioAssetType
    {
        /// <summary>Loops the sound's first clip.</summary>
        Loop,

        /// <summary>Plays the sound's first clip once.</summary>
        OneShot,

        /// <summary>Plays a random clip of the sound once.</summary>
        RandomOneShot,

        /// <summary>Plays the sound's clips in turn, one per call. After the last clip, starts over with the first.</summary>
        SeqentialOneShot,
    }

    /// <inheritdoc/>
    public sealed class AudioAsset : SoundBankEntry;

    bool IsSceneActive => transitionData is not { IsActiveScene: false };

    protected override void OnCreated()
    {
        AudioSource = AudioSource.AliveOrNull() ?? Object.GetOrAdd<SoundSource>();
        AudioSource.IsEnabled = false;
        if (transitionData is null) return;
        transitionData.OnTransitionAway += HandleTransitionAway;
        transitionData.OnTransitionIn += Preload;
    }

    protected override void OnStarted()
    {
        if (prealoadNumbersVO) GetOrAddNumberReader();
        if (IsSceneActive) Preload();
    }

    // Clips are synthesised in advance, because Play returns their length.
    void Preload()
    {
        foreach (var asset in Assets) asset.Preload();
    }

    /// <summary>Plays a sound from the sound bank at a transform. The sound follows the transform.</summary>
    /// <param name="fadeDuration">Fade-in duration of a looping sound, in seconds.</param>
    /// <param name="pitch">Pitch multiplier. Null, 0 or a negative value keeps the current pitch.</param>
    /// <returns>Duration of the clip in seconds, or 0 if nothing is played.</returns>
    public float Play(string audioId, Transform parent, float fadeDuration = 0, float? pitch = null)
    {
        if (!IsSceneActive || FindAsset(audioId) is not { AudioClips.Length: > 0 } asset) return 0;
        var source = PrepareSource(asset, parent);
        if (pitch > 0) source.Pitch = pitch.Value;
        return asset.Play(owner: this, fadeDuration);
    }

    public float Play(string audioId) => Play(audioId, AudioSource.Transform);

    public float Play(string audioId, float fadeDuration) => Play(audioId, AudioSource.Transform, fadeDuration);

    /// <summary>
    /// Plays the sound whose ID matches the name of an enum member. Returns the duration of the clip in seconds, or 0 if nothing is played.
    /// </summary>
    public float Play<TId>(TId audioId, float fadeDuration = 0) where TId : struct, Enum => Play(Enum.GetName(audioId) ?? "", fadeDuration);

    /// <summary>Plays a spoken number from 1 to 10, and returns the duration of the clip in seconds.</summary>
    public float Play(int number) => IsSceneActive ? GetOrAddNumberReader().Read(number) : 0;

    public float PlayPitched(string audioId, float pitch) => Play(audioId, AudioSource.Transform, pitch: pitch);

    // Returns the sound source of an asset, moved to the position of a transform.
    SoundSource PrepareSource(AudioAsset asset, Transform parent)
    {
        asset.AudioSource = asset.AudioSource.AliveOrNull() ?? AddSource(asset.AudioID);
        var source = asset.AudioSource;
        source.Transform.SetParent(parent, keepWorld: false);
        source.Transform.LocalPosition = default;
        return source;
    }

    public void Stop(string audioId, float fadeDuration = 0) => FadeOut(FindAsset(audioId), fadeDuration, static source => source.Stop());

    public void Stop<TId>(TId audioId, float fadeDuration = 0) where TId : struct, Enum => Stop(Enum.GetName(audioId) ?? "", fadeDuration);

    /// <summary>Fades out a sound and pauses it. A paused loop resumes from the same position when it is played again.</summary>
    public void Pause(string audioId, float fadeDuration = 0) => FadeOut(FindAsset(audioId), fadeDuration, static source => source.Pause());

    void FadeOut(AudioAsset? asset, float fadeDuration, Action<SoundSource> onComplete)
    {
        if (asset?.AudioSource.AliveOrNull() is not { } source) return;
        asset.Fade(owner: this, startVolume: source.Volume, endVolume: 0, fadeDuration, () => onComplete(source));
    }

    public void StopAll(float fade)
    {
        foreach (var asset in Assets)
            if (asset.AudioSource.AliveOrNull() is { IsPlaying: true }) FadeOut(asset, fade, static source => source.Stop());
    }

    void HandleTransitionAway()
    {
        if (IsActiveAndEnabled) StopAll(TransitionFadeDuration);
    }

    /// <summary>Resets a sequential sound in the sound bank, so that it plays its first clip next.</summary>
    public void ResetAudio(string audioId)
    {
        if (FindAsset(audioId) is { } asset) asset.AudioIndex = 0;
    }

    public SoundSource? GetAudioSource(string audioId) => FindAsset(audioId)?.AudioSource;

    public SoundClip[]? GetAudioClips(string audioId) => FindAsset(audioId)?.AudioClips;

    AudioAsset? FindAsset(string audioId)
    {
        foreach (var asset in Assets)
            if (asset.AudioID.Equals(audioId, StringComparison.OrdinalIgnoreCase)) return asset;
        return null;
    }

    NumberReader GetOrAddNumberReader()
    {
        if (numberReader is not null) return numberReader;
        var source = AddSource(NumberReaderName);
        source.Transform.SetParent(AudioSource.Transform, keepWorld: false);
        numberReader = new(source);
        return numberReader;
    }

    // Adds a sound source to the sound bank, with the settings of the template.
    SoundSource AddSource(string name)
    {
        var source = new SceneObject(name, Transform).Add<SoundSource>();
        source.CopySettings(AudioSource);
        return source;
    }
}
