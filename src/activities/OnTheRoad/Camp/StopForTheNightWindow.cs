namespace Mobbi.OnTheRoad;

/// <summary>Plays the opening and closing sounds of the caravan's shutter.</summary>
public sealed class StopForTheNightWindow : Component
{
    protected override void OnStarted()
    {
        var window = this.Require<TappableWindowOrDoor>();
        window.OnOpen += () => StopForTheNightSceneController.Instance.PlaySoundOnTransform(SFX.default_door_open, Transform);
        window.OnClose += () => StopForTheNightSceneController.Instance.PlaySoundOnTransform(SFX.default_door_close, Transform);
    }
}
