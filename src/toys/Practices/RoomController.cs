using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>What the controllers of all rooms share: sounds that stay in their room, and windows.</summary>
public abstract class RoomController<T> : AbstractSceneController<T> where T : RoomController<T>
{
    public readonly List<TappableWindowOrDoor> windows = [];
    public string windowOpenSound = "heartbeat_window_open";
    public string windowCloseSound = "heartbeat_window_close";

    /// <summary>What is playing anywhere is not started again.</summary>
    public bool playsIfIdle;

    public override float PlayAudio(string id)
    {
        if (!playsIfIdle) return base.PlayAudio(id);
        if (IsActiveScene && id != "") Sound.PlayIfIdle(id, Transform);
        return 0;
    }

    /// <summary>A sound for something that counts as play.</summary>
    public void PlayResponse(string sound)
    {
        ResetTimeout();
        PlayAudio(sound);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var window in windows)
        {
            window.OnOpen += () => PlayAudio(windowOpenSound);
            window.OnClose += () => PlayAudio(windowCloseSound);
        }
    }
}
