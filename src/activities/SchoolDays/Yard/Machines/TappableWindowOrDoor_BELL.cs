namespace Mobbi.SchoolDays;

/// <summary>Component for the door of the rocket, which can be opened and closed by the player and by other objects.</summary>
public sealed class TappableWindowOrDoor_BELL : TappableWindowOrDoor
{
    /// <summary>
    /// Opens the door of the rocket. If the door is already open, it stays open longer, so that a figure on its way can get in.
    /// </summary>
    public void OpenDoor()
    {
        if (isOpen) CancelAutoClose();
        else Open();
    }

    public void CloseDoor() => Close();

    protected override void HandleTap()
    {
        SceneController_BELL.Instance.ResetTimeout();
        base.HandleTap();
    }
}
