namespace Mobbi.AirplaneAdventures;

/// <summary>
/// What the four controllers have in common: a bank of effects and one of voices, both silent while the child is elsewhere.
/// </summary>
public abstract class AirplaneSceneController<T> : AbstractSceneController<T> where T : AirplaneSceneController<T>
{
    public AudioSourceAsset AudioAsset => audioAsset;

    public AudioSourceAsset VOAudioAsset => voAudioAsset;

    /// <summary>The camera of this place, whoever asks.</summary>
    public Camera MainCam => Camera.Of(this);

    // Its pieces find everything set up when they start.
    protected override int Order => -100;

    /// <summary>Nothing, where the pieces invite the child themselves.</summary>
    public override void HandleTimeOut() { }
}
