namespace Mobbi.SchoolDays;

/// <summary>Door of the toy rocket. Opens and closes when tapped, or from code.</summary>
public sealed class TappableWindowOrDoor_BELL : TappableWindowOrDoor
{
    /// <summary>Opens the rocket's door, or keeps an open door from closing on its own, so that an approaching figure can get in.</summary>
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
