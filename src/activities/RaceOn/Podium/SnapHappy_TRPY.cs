namespace Mobbi.RacingCars;

/// <summary>Toy camera that takes a photo of the winners when tapped. Returns to its place after a drag.</summary>
public sealed class SnapHappy_TRPY : BaseProp
{
    /// <summary>Start point for the photos, which fly out of the camera into view.</summary>
    public Transform cameraTransform = null!;

    public TRPY_RenderTexturePhotoEffect photoEffect = null!;

    protected override void HandleTap()
    {
        PlaySound(SFX.rcrs_camera_click);
        photoEffect.DoPictureEffect(cameraTransform.Position);
    }
}
