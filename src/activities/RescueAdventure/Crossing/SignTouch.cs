namespace Mobbi.RescueAdventure;

/// <summary>Forwards presses on the stop sign to the police officer who holds it.</summary>
public sealed class SignTouch : Component, IPointerDown
{
    public PoliceMan policeMan = null!;

    public void OnPointerDown(PointerEvent pointer) => policeMan.OnPointerDown(pointer);
}
