namespace Mobbi.RescueAdventure;

/// <summary>Sees everything, and shows it at a tap.</summary>
public sealed class SecurityCamera : Component, IPointerDown
{
    public PhotoEffect photoEffect = null!;

    public void OnPointerDown(PointerEvent pointer) => photoEffect.DoPictureEffect();
}
