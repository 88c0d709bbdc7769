namespace Mobbi.DoctorDoctor;

/// <summary>What the controllers of all four rooms share: sounds that stay in their room, and windows.</summary>
abstract class RoomController<T> : AbstractSceneController<T> where T : RoomController<T>
{
    public readonly List<TappableWindowOrDoor> windows = [];

    bool isSceneSetupRequired = true;

    public void PlayAudio(string id)
    {
        if (IsActiveScene && id != "") Sound.Fire(id, Transform);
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
            window.OnOpen += HandleWindowOpen;
            window.OnClose += HandleWindowClose;
        }
    }

    void HandleWindowOpen() => Answer("heartbeat_window_open");
    void HandleWindowClose() => Answer("heartbeat_window_close");
}
