namespace Mobbi.Farm;

/// <summary>Door of the shed in the bath scene. Tapping it also restarts the idle timer.</summary>
public sealed class BathTimeShedDoor : Hinged
{
    public override void OnPointerClick(PointerEvent? eventData)
    {
        BathTimeController.Instance.ResetTimeout();
        base.OnPointerClick(eventData);
    }
}
