namespace Mobbi.SchoolDays;

/// <summary>A door that others open too.</summary>
public sealed class TappableWindowOrDoor_BELL : TappableWindowOrDoor
{
    /// <summary>Opens it. If it is open already, it waits for whoever is still on the way.</summary>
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
