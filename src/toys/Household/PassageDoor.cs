using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>
/// Door that opens and closes by taps or from code, with a callback on completion. Unlike other doors, it does not close automatically.
/// </summary>
/// <example section="Touch reactions" seen="SchoolDays/Class"/>
public class PassageDoor : TappableWindowOrDoor
{
    /// <summary>Time that the door takes to open or close from any angle, in seconds.</summary>
    const float SwingSeconds = .5f;

    public string openSound = "door_open";
    public string closeSound = "door_close";

    Action? pendingCallback;

    public PassageDoor() => doAudioClose = false;

    /// <summary>Whether the door was open when it last came to rest. Changes only when the door has finished opening or closing.</summary>
    public bool IsFullyOpen { get; private set; }

    /// <summary>Whether the door is currently opening or closing.</summary>
    public bool IsSwinging { get; private set; }

    /// <summary>Opens the door.</summary>
    /// <param name="onComplete">Called when the door is fully open. Not called if the door is closed before that.</param>
    public void OpenDoor(Action? onComplete = null) => SetOpen(opens: true, onComplete);

    /// <summary>Closes the door.</summary>
    /// <param name="onComplete">Called when the door is fully closed. Not called if the door is opened before that.</param>
    /// <param name="isSilent">Whether to close the door without a sound.</param>
    public void CloseDoor(Action? onComplete = null, bool isSilent = false) => SetOpen(opens: false, onComplete, isSilent);

    public override float GetDuration(Quaternion startRotation, Quaternion endRotation) => SwingSeconds;

    protected override void OnCreated()
    {
        base.OnCreated();
        OnOpen += HandleSwingStart;
        OnClose += HandleSwingStart;
        OnFullyOpen += HandleSwingEnd;
        OnFullyClose += HandleSwingEnd;
    }

    protected override void HandleTap() => SetOpen(!IsFullyOpen, onComplete: null);

    // Opens or closes the door. The field isOpen is the target state, and the property IsOpen is the last state at rest.
    void SetOpen(bool opens, Action? onComplete, bool isSilent = false)
    {
        if (opens == isOpen) CallAtRest(onComplete);
        else StartSwing(opens, onComplete, isSilent);
    }

    void CallAtRest(Action? callback)
    {
        if (IsSwinging) pendingCallback += callback;
        else callback?.Invoke();
    }

    /// <summary>Starts to open or close the door. Interrupts a swing in progress without calling its callback.</summary>
    void StartSwing(bool opens, Action? onComplete, bool isSilent)
    {
        pendingCallback = onComplete;
        if (!isSilent) Sound.PlayIfIdle(opens ? openSound : closeSound, Transform);
        if (opens) Open();
        else Close();
    }

    void HandleSwingStart() => IsSwinging = true;

    void HandleSwingEnd()
    {
        IsSwinging = false;
        IsFullyOpen = isOpen;
        var callback = pendingCallback;
        pendingCallback = null;
        callback?.Invoke();
    }
}
