namespace Mobbi.Farm;

/// <summary>The door of the shed. A tap on it also resets the idle timeout.</summary>
public sealed class BathTimeShedDoor : Hinged
{
    public override void OnPointerClick(PointerEvent? eventData)
    {
        BathTimeController.Instance.ResetTimeout();
        base.OnPointerClick(eventData);
    }
}
