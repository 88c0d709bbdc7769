namespace Mobbi.AirplaneAdventures;

/// <summary>What the four controllers have in common: a bank of effects and one of voices, both silent while the child is elsewhere.</summary>
public abstract class AirplaneSceneController<T> : AbstractSceneController<T> where T : AirplaneSceneController<T>
{
    public AudioSourceAsset audioAsset = null!, voAudioAsset = null!;

    public AudioSourceAsset AudioAsset => audioAsset;

    public AudioSourceAsset VOAudioAsset => voAudioAsset;

    /// <summary>The camera of this place, whoever asks.</summary>
    public Camera MainCam => Object.Scene.Eye!;

    // Its pieces find everything set up when they start.
    protected override int Order => -100;

    /// <returns>The seconds that it lasts; 0 if nothing plays.</returns>
    public float PlayAudio(string id) => audioAsset.Play(id);

    /// <inheritdoc cref="PlayAudio(string)"/>
    public float PlayAudio<TId>(TId id, float fade = 0) where TId : struct, Enum => audioAsset.Play(id, fade);

    /// <inheritdoc cref="PlayAudio(string)"/>
    public float PlayVO(string id) => voAudioAsset.Play(id);

    /// <inheritdoc cref="PlayAudio(string)"/>
    public float PlayVO<TId>(TId id) where TId : struct, Enum => voAudioAsset.Play(id);

    public void StopAudio(string id) => audioAsset.Stop(id);

    public void StopAudio<TId>(TId id, float fade = 0) where TId : struct, Enum => audioAsset.Stop(id, fade);

    public void StopVO(string id) => voAudioAsset.Stop(id);

    /// <summary>The next of its clips is the first again.</summary>
    public void ResetAudio(string id) => audioAsset.ResetAudio(id);

    /// <inheritdoc cref="ResetAudio"/>
    public void ResetVO(string id) => voAudioAsset.ResetAudio(id);

    /// <summary>Nothing, where the pieces invite the child themselves.</summary>
    public override void HandleTimeOut() { }
}
