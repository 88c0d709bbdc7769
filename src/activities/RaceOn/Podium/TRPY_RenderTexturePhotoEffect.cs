namespace Mobbi.RacingCars;

/// <summary>Takes photos of the winners and shows them on screen. Objects behind a visible photo ignore touches.</summary>
public sealed class TRPY_RenderTexturePhotoEffect : RenderTexturePhotoEffect
{
    /// <summary>Toy camera, hidden while a photo is being taken.</summary>
    public SceneObject cameraObject = null!;

    /// <summary>Objects that ignore touches while a photo is visible.</summary>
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
