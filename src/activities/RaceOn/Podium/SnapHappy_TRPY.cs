namespace Mobbi.RacingCars;

/// <summary>A toy camera that takes a photo of the winners at each tap. It can be carried about, and hops back.</summary>
public sealed class SnapHappy_TRPY : BaseProp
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
