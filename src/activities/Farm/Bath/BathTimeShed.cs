using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>The shed that the animals come from. Opening the door lets the next one out. The door shuts by itself.</summary>
public sealed class BathTimeShed : Hinge
{
    const float OpenTime = 5;

    Coroutine? closeDoor;

    /// <summary>Does the same as a tap on the door.</summary>
    public void Signal() => hinged.OnPointerClick(null);

    protected override void HandleSwing()
    {
        closeDoor?.Stop();
        BathTimeController.Instance.PlaySFX(IsOpen ? AudioId.DoorOpen : AudioId.DoorClose);
        if (!IsOpen) return;
        BathTimeController.Instance.TrySpawnAnimal();
        After(ref closeDoor, OpenTime, Toggle);
    }
}
