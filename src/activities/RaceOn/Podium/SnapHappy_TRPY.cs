namespace Mobbi.RacingCars;

/// <summary>A toy camera that takes a photo of the winners at each tap.</summary>
public sealed class SnapHappy_TRPY : AbstractTappable
{
    /// <summary>Photos fly out of it.</summary>
    public Transform cameraTransform = null!;

    public TRPY_RenderTexturePhotoEffect photoEffect = null!;

    protected override void HandleTap()
    {
        PlaySound(SFX.rcrs_camera_click);
        photoEffect.DoPictureEffect(cameraTransform.Position);
    }
}
