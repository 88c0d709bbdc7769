using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>
/// Base class for the controllers of rooms in a doctor's or vet's practice. Only plays sounds while the room's scene is active.
/// </summary>
public abstract class RoomController<T> : AbstractSceneController<T> where T : RoomController<T>
{
    public readonly List<TappableWindowOrDoor> windows = [];
    public string windowOpenSound = "heartbeat_window_open";
    public string windowCloseSound = "heartbeat_window_close";

    /// <summary>Whether to let a sound that is already playing continue instead of restarting it.</summary>
    public bool playsIfIdle;

    public override float PlayAudio(string id)
    {
        if (!playsIfIdle) return base.PlayAudio(id);
        if (IsActiveScene && id != "") Sound.PlayIfIdle(id, Transform);
        return 0;
    }

    /// <summary>Plays a sound in response to a touch, and restarts the timer that prompts idle players.</summary>
    public void PlayResponse(string sound)
    {
        ResetTimeout();
        PlayAudio(sound);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var window in windows) ConnectSounds(window);
    }

    void ConnectSounds(TappableWindowOrDoor window)
    {
        window.OnOpen += () => PlayAudio(windowOpenSound);
        window.OnClose += () => PlayAudio(windowCloseSound);
    }
}
