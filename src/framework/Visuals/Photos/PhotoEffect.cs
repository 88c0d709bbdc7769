namespace Mobbi;

/// <summary>Photo effect that shows predefined images in sequence.</summary>
public class PhotoEffect : AbstractPhotoEffect
{
    public Texture[] photos = [];

    /// <summary>Transform of the toy camera, from which the photos fly out.</summary>
    public Transform mobbiCameraTransform = null!;

    public SoundClip? takingPhotoAudioCLip;
    public SoundClip? clearPhotosClip;

    public SoundSource? aSource;

    readonly Dictionary<int, UiImage> framedImages = [];

    public int numPhotos => photos.Length;

    public void DoPictureEffect()
    {
        TakePicture();
        aSource.AliveOrNull()?.PlayOneShot(takingPhotoAudioCLip);
    }

    public void DoDelyedPictureEffect(float delay) => After(delay, DoPictureEffect);

    public void ClearPictures() => StartClearingPictures();

    protected override IEnumerator<Wait> AnimateNextFramedImage(int slot) => Show(slot, photos[PictureCount % numPhotos]);

    protected IEnumerator<Wait> Show(int slot, Texture photo)
    {
        framedImages[slot].Texture = photo;
        return FlyIn(slot, mobbiCameraTransform.Position);
    }

    // The photo is shown by the last image in the prefab. The other images belong to the frame.
    protected override void SetUpPicture(int slot, SceneObject picture) =>
        framedImages[slot] = picture.GetAllInChildren<UiImage>(includeInactive: true)[^1];

    protected override void HandlePictureLeaving() => aSource.AliveOrNull()?.PlayOneShot(clearPhotosClip);
}
