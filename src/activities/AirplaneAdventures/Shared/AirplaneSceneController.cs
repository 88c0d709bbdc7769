namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Base class for the scene controllers of the AirplaneAdventures play set. Gives the components of a scene access to its sound banks and
/// its camera.
/// </summary>
public abstract class AirplaneSceneController<T> : AbstractSceneController<T> where T : AirplaneSceneController<T>
{
    public AudioSourceAsset AudioAsset => audioAsset;

    public AudioSourceAsset VOAudioAsset => voAudioAsset;

    public Camera MainCam => Camera.GetCameraOf(this);

    // The controller starts before the other components of the scene, which depend on it.
    protected override int Order => -100;

    /// <summary>Called when the player has been idle for a while. Does nothing by default.</summary>
    public override void HandleTimeOut() { }
}
