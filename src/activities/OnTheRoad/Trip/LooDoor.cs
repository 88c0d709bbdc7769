using static Mobbi.OnTheRoad.RoadLoo;

namespace Mobbi.OnTheRoad;

/// <summary>Door of a portable toilet.</summary>
sealed class LooDoor(RoadLoo loo)
{
    /// <summary>Whether the door is open or closed. Keeps its previous value while the door is moving.</summary>
    public DoorState State { get; private set; } = DoorState.Closed;

    public bool IsMoving { get; private set; }

    /// <summary>Closes the door immediately, without an animation.</summary>
    public void Reset()
    {
        IsMoving = false;
        State = DoorState.Closed;
        loo.door.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Opens the door. Has no effect while it is moving.</summary>
    public void Open()
    {
        if (State == DoorState.Closed) Swing();
    }

    /// <summary>Closes the door. Has no effect while it is moving.</summary>
    public void Close()
    {
        if (State == DoorState.Open) Swing();
    }

    /// <summary>Toggles the door between open and closed. Has no effect while it is moving.</summary>
    public void Swing()
    {
        if (IsMoving) return;
        if (State == DoorState.Closed) MoveTo(DoorState.Open, loo.angle, SFX.or_mobbi_door_open);
        else MoveTo(DoorState.Closed, yaw: 0, SFX.or_mobbi_door_close);
    }

    void MoveTo(DoorState newState, float yaw, string sound)
    {
        IsMoving = true;
        Sound.PlayIfIdle(sound, loo.Transform);
        loo.door.RotateLocalTo(new Vector3(0, yaw, 0), loo.duration).WithEase(Ease.Linear).WhenDone(() =>
        {
            IsMoving = false;
            State = newState;
        });
    }
}
