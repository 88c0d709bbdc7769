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

    public int numPhotos => photos.Length;

    public void DoPictureEffect()
    {
        ShowNextPhoto(mobbiCameraTransform.Position);
        aSource.AliveOrNull()?.PlayOneShot(takingPhotoAudioCLip);
    }

    public void DoDelyedPictureEffect(float delay) => After(delay, DoPictureEffect);

    public void ClearPictures() => StartClearingPhotos();

    protected override IEnumerator<Wait> AnimateNextFramedImage(FramedPhoto photo, Vector3 cameraPosition) =>
        Show(photo, photos[PhotoCount % numPhotos], cameraPosition);

    protected IEnumerator<Wait> Show(FramedPhoto photo, Texture picture, Vector3 cameraPosition)
    {
        photo.Picture = picture;
        return FlyIn(photo, cameraPosition);
    }

    // The last image in the prefab shows the picture. The other images belong to the frame.
    protected override UiImage FindPicture(SceneObject frame) => frame.GetAllInChildren<UiImage>(includeInactive: true)[^1];

    protected override void HandlePhotoLeaving() => aSource.AliveOrNull()?.PlayOneShot(clearPhotosClip);
}
