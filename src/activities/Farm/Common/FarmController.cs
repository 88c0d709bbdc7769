using R3;

namespace Mobbi.Farm;

/// <summary>
/// Base class for the controllers of the farm's five scenes. Plays sound effects and voice clips by id. While the scene is inactive,
/// nothing plays and all returned durations are 0.
/// </summary>
public abstract class FarmController<T> : AbstractSceneController<T> where T : FarmController<T>
{
    public AudioSourceAsset sfxAudioAsset = null!;

    Coroutine? pitchChange;

    /// <summary>Plays a sound effect.</summary>
    /// <returns>The duration in seconds, or 0 while the scene is inactive.</returns>
    public float PlaySFX(string id) => sfxAudioAsset.Play(id);

    /// <inheritdoc cref="PlaySFX(string)"/>
    public float PlaySFX<TId>(TId id) where TId : struct, Enum => sfxAudioAsset.Play(id);

    public void StopSFX(string id) => sfxAudioAsset.Stop(id);

    public void StopSFX<TId>(TId id) where TId : struct, Enum => sfxAudioAsset.Stop(id);

    /// <summary>Resets a sound effect that cycles through several audio clips, so that it starts with the first one again.</summary>
    public void ResetSFX(string id) => sfxAudioAsset.ResetAudio(id);

    /// <summary>Fades the pitch of a sound effect. Replaces any pitch fade still in progress.</summary>
    /// <param name="startPitch">Pitch at the start of the fade.</param>
    /// <param name="targetPitch">Pitch at the end of the fade.</param>
    /// <param name="fadeDuration">Duration of the fade, in seconds.</param>
    public void StartSFXPitchChange(string id, float startPitch, float targetPitch, float fadeDuration)
    {
        if (sfxAudioAsset.GetAudioSource(id) is not { } source) return;
        Over(ref pitchChange, fadeDuration, t => source.Pitch = float.Lerp(startPitch, targetPitch, t));
    }

    /// <summary>Subscribes to a character's animation events and plays their sounds.</summary>
    public void SubscribeToSounds(AnimationEventHandler events)
    {
        events.OnSFX.Subscribe(id => PlaySFX(id));
        events.OnVO.Subscribe(id => PlayVO(id));
    }
}
