namespace Mobbi;

/// <summary>Photo effect that takes real photos of the scene with in-game cameras.</summary>
public class RenderTexturePhotoEffect : AbstractPhotoEffect
{
    /// <summary>Cameras that take the photos, in turn. Each requires its own render texture.</summary>
    public Camera[] snapCameras = [];

    // Index of the camera that takes the next photo.
    int cameraIndex;

    public RenderTexturePhotoEffect() => picturePoolSize = 3;

    /// <summary>Raised each time a photo starts to leave the screen.</summary>
    public event Action? OnPhotosCleared;

    /// <summary>Renders what a camera sees to a new texture.</summary>
    public static Texture GetRenderTextureImage(Camera camera)
    {
        camera.RenderToTarget();
        return camera.RenderTarget.CopyToTexture();
    }

    /// <summary>Takes a photo with the next of the <see cref="snapCameras"/>.</summary>
    /// <param name="cameraPosition">Position of the toy camera that the photo flies out of, in world space.</param>
    public void TakePhoto(Vector3 cameraPosition) => ShowNextPhoto(cameraPosition);

    /// <summary>Takes a photo with a particular one of the <see cref="snapCameras"/>.</summary>
    /// <param name="cameraPosition">Position of the toy camera that the photo flies out of, in world space.</param>
    /// <param name="cameraIndex">Index of the camera. An invalid index selects the first one.</param>
    public void TakePhoto(Vector3 cameraPosition, int cameraIndex)
    {
        bool isValid = cameraIndex >= 0 && cameraIndex < snapCameras.Length;
        this.cameraIndex = isValid ? cameraIndex : 0;
        TakePhoto(cameraPosition);
    }

    /// <summary>Takes a photo with a particular one of the <see cref="snapCameras"/>.</summary>
    /// <param name="cameraPosition">Position of the toy camera that the photo flies out of, in world space.</param>
    public void TakePhoto(Vector3 cameraPosition, Camera camera) => TakePhoto(cameraPosition, Array.IndexOf(snapCameras, camera));

    public void ClearPhotos() => StartClearingPhotos();

    protected override IEnumerator<Wait> AnimateNextFramedImage(FramedPhoto photo, Vector3 cameraPosition)
    {
        var camera = snapCameras[cameraIndex];
        cameraIndex = (cameraIndex + 1) % snapCameras.Length;
        yield return Wait.EndOfFrame;
        photo.Texture = GetRenderTextureImage(camera);
        yield return Wait.For(FlyIn(photo, cameraPosition));
    }

    protected override UiImage FindPhotoImage(SceneObject frame) => frame.Require<RenderTexturePhoto>().photoImage;

    protected override void HandlePhotoLeaving() => OnPhotosCleared?.Invoke();

    protected override void HandlePhotoHidden(FramedPhoto photo) => photo.Texture = null;
}
