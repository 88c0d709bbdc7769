namespace Mobbi.Farm;

/// <summary>Door of the shed. Taps on it also restart the idle timer.</summary>
public sealed class BathTimeShedDoor : Hinged
{
    public override void OnPointerClick(PointerEvent? eventData)
    {
        BathTimeController.Instance.ResetTimeout();
        base.OnPointerClick(eventData);
    }
}
