namespace Mobbi;

/// <summary>Shows pictures that have been prepared, one after the other.</summary>
public class PhotoEffect : AbstractPhotoEffect
{
    readonly Dictionary<int, UiImage> framedImages = [];

    public Picture[] photos = [];

    /// <summary>The toy that takes them.</summary>
    public Transform? mobbiCameraTransform;

    public SoundClip? takingPhotoAudioCLip, clearPhotosClip;

    public SoundSource? aSource;

    public int numPhotos => photos.Length;

    public void DoPictureEffect()
    {
        TakePicture();
        aSource.OrNone()?.PlayOneShot(takingPhotoAudioCLip);
    }

    public void DoDelyedPictureEffect(float delay) => Run(Utils.DoAfter(delay, DoPictureEffect));

    public void ClearPictures() => Run(ClearPicturesCoroutine(0, -Vector2.UnitX, easeIn: true));

    protected override IEnumerator<Wait> AnimateNextFramedImage() => Show(photos[counter % numPhotos]);

    protected IEnumerator<Wait> Show(Picture photo)
    {
        var (slot, run) = TakeSlot();
        framedImages[slot].Picture = photo;
        return FlyIn(slot, run, mobbiCameraTransform!.Position);
    }

    // The frame may be an image too.
    protected override void HandleMade(int slot, SceneObject picture) => framedImages[slot] =
        picture.GetAllBelow<UiImage>(inactive: true)[^1];

    protected override void HandleClearing() => aSource.OrNone()?.PlayOneShot(clearPhotosClip);
}
