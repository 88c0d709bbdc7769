using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>
/// A door that figures and things go through: play opens and shuts it too, and goes on when that is done. It stays as it is until somebody
/// changes it.
/// </summary>
/// <example when="Taps and drags" seen="SchoolDays/Class"/>
public class PassageDoor : TappableWindowOrDoor
{
    /// <summary>Of the whole swing, however far it is.</summary>
    public float seconds = .5f;

    public string openSound = "door_open";
    public string closeSound = "door_close";

    Action? next;

    public PassageDoor() => doAudioClose = false;

    /// <summary>Wide open: this only changes when it has swung to its end.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>On its way.</summary>
    public bool IsSwinging => IsOpen != isOpen;

    /// <param name="onComplete">Once it is wide open. It is forgotten if the door is turned back before.</param>
    public void OpenDoor(Action? onComplete = null) => Turn(true, onComplete);

    /// <inheritdoc cref="OpenDoor"/>
    /// <param name="onComplete">Once it is shut.</param>
    public void CloseDoor(Action? onComplete = null, bool isSilent = false) => Turn(false, onComplete, isSilent);

    public override float GetDuration(Quaternion startRotation, Quaternion endRotation) => seconds;

    protected override void OnCreated()
    {
        base.OnCreated();
        OnFullyOpen += Arrive;
        OnFullyClose += Arrive;
    }

    protected override void HandleTap() => Turn(!IsOpen, null);

    void Turn(bool opens, Action? onComplete, bool isSilent = false)
    {
        if (opens == isOpen && IsSwinging)
        {
            next += onComplete;
            return;
        }
        next = onComplete;
        if (opens == isOpen) Arrive();
        else
        {
            if (!isSilent) Sound.PlayIfIdle(opens ? openSound : closeSound, Transform);
            if (opens) Open();
            else Close();
        }
    }

    void Arrive()
    {
        IsOpen = isOpen;
        var call = next;
        next = null;
        call?.Invoke();
    }
}
