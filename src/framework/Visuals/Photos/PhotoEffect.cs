namespace Mobbi;

/// <summary>Photo effect that shows predefined photos in sequence.</summary>
public class PhotoEffect : AbstractPhotoEffect
{
    public Texture[] photos = [];

    /// <summary>Transform of the toy camera, from which the photos fly out.</summary>
    public Transform mobbiCameraTransform = null!;

    /// <summary>Shutter sound that is played when a photo is taken.</summary>
    public SoundClip? takingPhotoAudioCLip;

    /// <summary>Sound that is played when a photo leaves the screen.</summary>
    public SoundClip? clearPhotosClip;

    public SoundSource? aSource;

    /// <summary>Number of predefined photos.</summary>
    public int numPhotos => photos.Length;

    /// <summary>Takes a photo: shows the next predefined photo, with the shutter sound.</summary>
    public void DoPictureEffect()
    {
        ShowNextPhoto(mobbiCameraTransform.Position);
        aSource.AliveOrNull()?.PlayOneShot(takingPhotoAudioCLip);
    }

    /// <summary>Takes a photo after a delay in seconds.</summary>
    public void DoDelyedPictureEffect(float delay) => After(delay, DoPictureEffect);

    /// <summary>Makes all photos leave the screen.</summary>
    public void ClearPictures() => StartClearingPhotos();

    protected override IEnumerator<Wait> AnimateNextFramedImage(FramedPhoto photo, Vector3 cameraPosition) =>
        Show(photo, photos[PhotoCount % numPhotos], cameraPosition);

    protected IEnumerator<Wait> Show(FramedPhoto photo, Texture texture, Vector3 cameraPosition)
    {
        photo.Texture = texture;
        return FlyIn(photo, cameraPosition);
    }

    // The last image in the prefab shows the picture. The other images belong to the frame.
    protected override UiImage FindPhotoImage(SceneObject frame) => frame.GetAllInChildren<UiImage>(includeInactive: true)[^1];

    protected override void HandlePhotoLeaving() => aSource.AliveOrNull()?.PlayOneShot(clearPhotosClip);
}
