namespace Mobbi.Farm;

/// <summary>The door of the shed. A tap on it counts as play.</summary>
public sealed class BathTimeShedDoor : Hinged
{
    public override void OnPointerClick(PointerEvent? eventData)
    {
        BathTimeController.Instance.ResetTimeout();
        base.OnPointerClick(eventData);
    }
}
