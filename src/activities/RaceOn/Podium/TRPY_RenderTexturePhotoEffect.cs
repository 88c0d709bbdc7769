namespace Mobbi.RacingCars;

/// <summary>
/// Component that takes and shows photos of the winners. While a photo is visible, the objects behind it do not respond to touches.
/// </summary>
public sealed class TRPY_RenderTexturePhotoEffect : RenderTexturePhotoEffect
{
    /// <summary>Toy camera, which is hidden while a photo is taken.</summary>
    public SceneObject cameraObject = null!;

    /// <summary>Objects that ignore touches while a photo is visible in front of them.</summary>
    public AbstractTouchable[] props = [];

    readonly List<AbstractTouchable> disabledProps = [];

    public void DoPictureEffect(Vector3 cameraPosition)
    {
        DisableProps();
        PlaySound(SFX.rcrs_photo_swish);
        cameraObject.IsActive = false;
        TakePhoto(cameraPosition);
        RunCoroutine(ShowCamera());
    }

    void DisableProps()
    {
        foreach (var prop in props)
        {
            if (!prop.IsTouchable) continue;
            prop.IsTouchable = false;
            disabledProps.Add(prop);
        }
    }

    public void ClearPictures() => StartClearingPhotos();

    public override void OnPointerUp(PointerEvent eventData)
    {
        PlaySound(SFX.rcrs_photo_swish);
        base.OnPointerUp(eventData);
    }

    protected override void HandlePhotoHidden(FramedPhoto photo)
    {
        base.HandlePhotoHidden(photo);
        if (Transform.Children.Any(static frame => frame.Object.IsActive)) return;
        foreach (var prop in disabledProps) prop.IsTouchable = true;
        disabledProps.Clear();
    }

    // Coroutine that shows the toy camera again at the end of the current frame, when the photo has been taken.
    IEnumerator<Wait> ShowCamera()
    {
        try { yield return Wait.EndOfFrame; }
        finally { cameraObject.IsActive = true; }
    }
}
