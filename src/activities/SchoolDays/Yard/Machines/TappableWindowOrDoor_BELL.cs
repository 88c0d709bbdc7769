namespace Mobbi.SchoolDays;

/// <summary>A door that others open too.</summary>
public sealed class TappableWindowOrDoor_BELL : TappableWindowOrDoor
{
    /// <summary>Opens it, or keeps it open for another while.</summary>
    public void OpenDoor()
    {
        if (isOpen) StayOpen();
        else Open();
    }

    public void CloseDoor() => Close();

    protected override void HandleTap()
    {
        SceneController_BELL.Instance.ResetTimeout();
        base.HandleTap();
    }
}
