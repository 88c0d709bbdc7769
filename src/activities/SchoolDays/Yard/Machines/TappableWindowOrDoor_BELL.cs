namespace Mobbi.SchoolDays;

/// <summary>Door of the rocket. Besides the player, other objects can open and close it.</summary>
public sealed class TappableWindowOrDoor_BELL : TappableWindowOrDoor
{
    /// <summary>Opens the door. If it is already open, it stays open longer, so that a figure on its way can get in.</summary>
    public void OpenDoor()
    {
        if (isOpen) KeepOpen();
        else Open();
    }

    public void CloseDoor() => Close();

    protected override void HandleTap()
    {
        SceneController_BELL.Instance.ResetTimeout();
        base.HandleTap();
    }
}
