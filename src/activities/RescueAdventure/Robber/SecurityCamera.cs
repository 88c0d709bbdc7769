namespace Mobbi.RescueAdventure;

/// <summary>Security camera of the police station. Tapping it shows photos of the yard.</summary>
public sealed class SecurityCamera : Component, IPointerDown
{
    public PhotoEffect photoEffect = null!;

    public void OnPointerDown(PointerEvent pointer) => photoEffect.DoPictureEffect();
}
