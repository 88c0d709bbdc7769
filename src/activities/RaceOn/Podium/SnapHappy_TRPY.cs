namespace Mobbi.RacingCars;

/// <summary>Component for a toy camera that takes a photo of the winners when tapped. After a drag, it returns to its place.</summary>
public sealed class SnapHappy_TRPY : BaseProp
{
    /// <summary>Position from which the photos fly into view.</summary>
    public Transform cameraTransform = null!;

    public TRPY_RenderTexturePhotoEffect photoEffect = null!;

    protected override void HandleTap()
    {
        PlaySound(SFX.rcrs_camera_click);
        photoEffect.DoPictureEffect(cameraTransform.Position);
    }
}
