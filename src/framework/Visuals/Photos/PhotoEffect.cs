namespace Mobbi;

/// <summary>Photo effect that shows predefined photos in order, and then starts over.</summary>
public class PhotoEffect : AbstractPhotoEffect
{
    public Texture[] photos = [];

    /// <summary>Toy camera that the photos fly out of.</summary>
    public Transform mobbiCameraTransform = null!;

    /// <summary>Shutter sound for taking a photo.</summary>
    public SoundClip? takingPhotoAudioCLip;

    /// <summary>Sound for each photo that leaves the screen.</summary>
    public SoundClip? clearPhotosClip;

    public SoundSource? aSource;

    /// <summary>Number of predefined photos.</summary>
    public int numPhotos => photos.Length;

    /// <summary>Takes a photo: plays the shutter sound, and shows the next predefined photo.</summary>
    public void DoPictureEffect()
    {
        ShowNextPhoto(mobbiCameraTransform.Position);
        aSource.AliveOrNull()?.PlayOneShot(takingPhotoAudioCLip);
    }

    /// <summary>Takes a photo after a delay.</summary>
    /// <param name="delay">Delay in seconds.</param>
    public void DoDelyedPictureEffect(float delay) => After(delay, DoPictureEffect);

    /// <summary>Makes all photos leave the screen one by one.</summary>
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
