namespace Mobbi;

/// <summary>Shows pictures that have been prepared, one after the other.</summary>
public class PhotoEffect : AbstractPhotoEffect
{
    public Texture[] photos = [];

    /// <summary>The toy that takes them.</summary>
    public Transform mobbiCameraTransform = null!;

    public SoundClip? takingPhotoAudioCLip;
    public SoundClip? clearPhotosClip;

    public SoundSource? aSource;

    readonly Dictionary<int, UiImage> framedImages = [];

    public int numPhotos => photos.Length;

    public void DoPictureEffect()
    {
        TakePicture();
        aSource.OrNull()?.PlayOneShot(takingPhotoAudioCLip);
    }

    public void DoDelyedPictureEffect(float delay) => After(delay, DoPictureEffect);

    public void ClearPictures() => Clear();

    protected override IEnumerator<Wait> AnimateNextFramedImage(int slot) => Show(slot, photos[counter % numPhotos]);

    protected IEnumerator<Wait> Show(int slot, Texture photo)
    {
        framedImages[slot].Texture = photo;
        return FlyIn(slot, mobbiCameraTransform.Position);
    }

    // The last image below the template shows the photo; the frame itself may be an image too.
    protected override void HandleMade(int slot, SceneObject picture) => framedImages[slot] =
        picture.GetAllBelow<UiImage>(inactive: true)[^1];

    protected override void HandleClearing() => aSource.OrNull()?.PlayOneShot(clearPhotosClip);
}
