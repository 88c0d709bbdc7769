namespace Mobbi.RacingCars;

/// <summary>The photos of the winners. As long as some are in the way, nothing behind them can be touched.</summary>
public sealed class TRPY_RenderTexturePhotoEffect : RenderTexturePhotoEffect
{
    /// <summary>Is on no photo that it takes.</summary>
    public SceneObject cameraObject = null!;

    /// <summary>What rests meanwhile.</summary>
    public AbstractTouchable[] props = [];

    readonly List<AbstractTouchable> resting = [];

    public void DoPictureEffect(Vector3 cameraPosition)
    {
        foreach (var prop in props)
        {
            if (!prop.IsTouchable) continue;
            prop.IsTouchable = false;
            resting.Add(prop);
        }
        PlaySound(SFX.rcrs_photo_swish);
        cameraObject.IsActive = false;
        TakePhoto(cameraPosition);
        Run(ShowCamera());
    }

    public void ClearPictures() => ClearPhotos();

    public override void OnPointerUp(PointerEvent eventData)
    {
        PlaySound(SFX.rcrs_photo_swish);
        base.OnPointerUp(eventData);
    }

    protected override void HandleHidden(int slot)
    {
        base.HandleHidden(slot);
        if (Transform.Children.Any(static picture => picture.Object.IsActive)) return;
        foreach (var prop in resting) prop.IsTouchable = true;
        resting.Clear();
    }

    // The photo is taken at the end of this frame.
    IEnumerator<Wait> ShowCamera()
    {
        try { yield return Wait.FrameEnd; }
        finally { cameraObject.IsActive = true; }
    }
}
