using R3;

namespace Mobbi.Farm;

/// <summary>
/// Base class of the farm's five scene controllers. Plays sound effects and voice clips by id. While the scene is not active, nothing plays
/// and every length is 0.
/// </summary>
public abstract class FarmController<T> : AbstractSceneController<T> where T : FarmController<T>
{
    public AudioSourceAsset sfxAudioAsset = null!;

    Coroutine? pitchChange;

    /// <summary>Plays a sound effect.</summary>
    /// <returns>Its length in seconds.</returns>
    public float PlaySFX(string id) => sfxAudioAsset.Play(id);

    /// <inheritdoc cref="PlaySFX(string)"/>
    public float PlaySFX<TId>(TId id) where TId : struct, Enum => sfxAudioAsset.Play(id);

    public void StopSFX(string id) => sfxAudioAsset.Stop(id);

    public void StopSFX<TId>(TId id) where TId : struct, Enum => sfxAudioAsset.Stop(id);

    /// <summary>Resets a sound effect that plays several clips in turn, so that the first clip comes next.</summary>
    public void ResetSFX(string id) => sfxAudioAsset.ResetAudio(id);

    /// <summary>Changes the pitch of a sound effect over time. Replaces a pitch change that is still running.</summary>
    public void StartSFXPitchChange(string id, float startPitch, float targetPitch, float fadeDuration)
    {
        if (sfxAudioAsset.GetAudioSource(id) is not { } source) return;
        Over(ref pitchChange, fadeDuration, t => source.Pitch = float.Lerp(startPitch, targetPitch, t));
    }

    /// <summary>Plays the sounds that a character's animation events request.</summary>
    public void PlaySoundsOf(AnimationEventHandler events)
    {
        events.OnSFX.Subscribe(id => PlaySFX(id));
        events.OnVO.Subscribe(id => PlayVO(id));
    }
}
