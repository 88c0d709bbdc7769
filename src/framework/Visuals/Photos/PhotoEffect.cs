namespace Mobbi;

/// <summary>Photo effect that shows predefined photos in sequence.</summary>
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
        ShowNextPhoto(mobbiCameraTransform.Position);
        aSource.AliveOrNull()?.PlayOneShot(takingPhotoAudioCLip);
    }

    public void DoDelyedPictureEffect(float delay) => After(delay, DoPictureEffect);

    public void ClearPictures() => StartClearingPhotos();

    protected override IEnumerator<Wait> AnimateNextFramedImage(int slot, Vector3 cameraPosition) =>
        Show(slot, photos[PhotoCount % numPhotos], cameraPosition);

    protected IEnumerator<Wait> Show(int slot, Texture photo, Vector3 cameraPosition)
    {
        framedImages[slot].Texture = photo;
        return FlyIn(slot, cameraPosition);
    }

    // The photo is shown by the last image in the prefab. The other images belong to the frame.
    protected override void SetUpPhoto(int slot, SceneObject photo) =>
        framedImages[slot] = photo.GetAllInChildren<UiImage>(includeInactive: true)[^1];

    protected override void HandlePhotoLeaving() => aSource.AliveOrNull()?.PlayOneShot(clearPhotosClip);
}
