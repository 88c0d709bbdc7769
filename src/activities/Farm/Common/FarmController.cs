using R3;

namespace Mobbi.Farm;

/// <summary>
/// Base class for the farm's five scene controllers. Plays sound effects and voice clips by id. While the scene is not active, no sounds
/// are played and all durations are 0.
/// </summary>
public abstract class FarmController<T> : AbstractSceneController<T> where T : FarmController<T>
{
    public AudioSourceAsset sfxAudioAsset = null!;

    Coroutine? pitchChange;

    /// <summary>Plays a sound effect.</summary>
    /// <returns>The duration in seconds, or 0 while the scene is not active.</returns>
    public float PlaySFX(string id) => sfxAudioAsset.Play(id);

    /// <inheritdoc cref="PlaySFX(string)"/>
    public float PlaySFX<TId>(TId id) where TId : struct, Enum => sfxAudioAsset.Play(id);

    public void StopSFX(string id) => sfxAudioAsset.Stop(id);

    public void StopSFX<TId>(TId id) where TId : struct, Enum => sfxAudioAsset.Stop(id);

    /// <summary>Rewinds a sound effect that cycles through several audio clips, so that the first clip is played next.</summary>
    public void ResetSFX(string id) => sfxAudioAsset.ResetAudio(id);

    /// <summary>Changes the pitch of a sound effect over time. Replaces a pitch change that is still running.</summary>
    public void StartSFXPitchChange(string id, float startPitch, float targetPitch, float fadeDuration)
    {
        if (sfxAudioAsset.GetAudioSource(id) is not { } source) return;
        Over(ref pitchChange, fadeDuration, t => source.Pitch = float.Lerp(startPitch, targetPitch, t));
    }

    /// <summary>Subscribes to a character's animation events, and plays the sounds that they request.</summary>
    public void SubscribeToSounds(AnimationEventHandler events)
    {
        events.OnSFX.Subscribe(id => PlaySFX(id));
        events.OnVO.Subscribe(id => PlayVO(id));
    }
}
