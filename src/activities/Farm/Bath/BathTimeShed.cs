using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>Where the animals wait. Each time its door opens the next one comes out, and a while later the door shuts by itself.</summary>
public sealed class BathTimeShed : Hinge
{
    const float OpenTime = 5;

    Coroutine? closeDoor;

    /// <summary>The same as a tap on the door.</summary>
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
