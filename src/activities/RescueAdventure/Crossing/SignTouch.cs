namespace Mobbi.RescueAdventure;

/// <summary>A finger on the sign means whoever holds it.</summary>
public sealed class SignTouch : Component, IPointerDown
{
    public PoliceMan policeMan = null!;

    public void OnPointerDown(PointerEvent pointer) => policeMan.OnPointerDown(pointer);
}
