using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>Shed in the bath scene. Opening its door lets the next animal out. The door closes automatically.</summary>
public sealed class BathTimeShed : Hinge
{
    const float OpenTime = 5;

    Coroutine? closeDoor;

    /// <summary>Opens or closes the shed door, as if the player had tapped it.</summary>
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
