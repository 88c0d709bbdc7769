namespace Mobbi.RescueAdventure;

/// <summary>Component for a security camera that shows photos of the yard when it is tapped.</summary>
public sealed class SecurityCamera : Component, IPointerDown
{
    public PhotoEffect photoEffect = null!;

    public void OnPointerDown(PointerEvent pointer) => photoEffect.DoPictureEffect();
}
