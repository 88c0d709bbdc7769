namespace Mobbi.RescueAdventure;

/// <summary>Component for a security camera of the police station, which shows photos of the yard when it is tapped.</summary>
public sealed class SecurityCamera : Component, IPointerDown
{
    public PhotoEffect photoEffect = null!;

    public void OnPointerDown(PointerEvent pointer) => photoEffect.DoPictureEffect();
}
