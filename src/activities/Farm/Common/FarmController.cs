using R3;

namespace Mobbi.Farm;

/// <summary>
/// The base of the five controllers: plays effects and voices by id. While its place is away nothing is heard and every length is 0.
/// </summary>
public abstract class FarmController<T> : AbstractSceneController<T> where T : FarmController<T>
{
    public AudioSourceAsset sfxAudioAsset = null!;

    Coroutine? pitchChange;

    /// <returns>The seconds that it lasts.</returns>
    public float PlaySFX(string id) => sfxAudioAsset.Play(id);

    public float PlaySFX<TId>(TId id) where TId : struct, Enum => sfxAudioAsset.Play(id);

    public void StopSFX(string id) => sfxAudioAsset.Stop(id);

    public void StopSFX<TId>(TId id) where TId : struct, Enum => sfxAudioAsset.Stop(id);

    /// <summary>An effect whose clips play in turn begins with its first one again.</summary>
    public void ResetSFX(string id) => sfxAudioAsset.ResetAudio(id);

    /// <summary>Slides the pitch of an effect, in place of the slide that is running.</summary>
    public void StartSFXPitchChange(string id, float startPitch, float targetPitch, float fadeDuration)
    {
        if (sfxAudioAsset.GetAudioSource(id) is not { } source) return;
        Over(ref pitchChange, fadeDuration, t => source.Pitch = float.Lerp(startPitch, targetPitch, t));
    }

    /// <summary>Plays the sounds that somebody's movements ask for.</summary>
    public void Relay(AnimationEventHandler events)
    {
        events.OnSFX.Subscribe(id => PlaySFX(id));
        events.OnVO.Subscribe(id => PlayVO(id));
    }
}
