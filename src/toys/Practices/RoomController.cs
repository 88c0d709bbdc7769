using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>What the controllers of all rooms share: sounds that stay in their room, and windows.</summary>
public abstract class RoomController<T> : AbstractSceneController<T> where T : RoomController<T>
{
    public readonly List<TappableWindowOrDoor> windows = [];
    public string windowOpenSound = "heartbeat_window_open", windowCloseSound = "heartbeat_window_close";

    /// <summary>What is playing anywhere is not started again.</summary>
    public bool playsOnce;

    bool isSceneSetupRequired = true;

    public void PlayAudio(string id)
    {
        if (!IsActiveScene || id == "") return;
        if (playsOnce) Sound.PlayOnce(id, Transform);
        else Sound.Fire(id, Transform);
    }

    /// <summary>A sound for something that counts as play.</summary>
    public void Answer(string sound)
    {
        ResetTimeout();
        PlayAudio(sound);
    }

    public override void ResetTimeout()
    {
        if (IsActiveScene) base.ResetTimeout();
    }

    public override void HandleTransitionIn()
    {
        isSceneSetupRequired = false;
        base.HandleTransitionIn();
    }

    public override void HandleTransitionInComplete()
    {
        // Nobody sets out for the room that the play set opens with.
        if (isSceneSetupRequired) HandleTransitionIn();
        base.HandleTransitionInComplete();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var window in windows)
        {
            window.OnOpen += () => Answer(windowOpenSound);
            window.OnClose += () => Answer(windowCloseSound);
        }
    }
}
