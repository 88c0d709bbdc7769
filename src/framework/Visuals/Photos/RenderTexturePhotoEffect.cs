namespace Mobbi;

/// <summary>Photo effect that shows the current image of a camera.</summary>
public class RenderTexturePhotoEffect : AbstractPhotoEffect
{
    /// <summary>Cameras that take the photos in turn. Each camera requires its own render texture.</summary>
    public Camera[] snapCameras = [];

    // Index of the camera that takes the next photo.
    int cameraIndex;

    public RenderTexturePhotoEffect() => picturePoolSize = 3;

    /// <summary>Raised when a photo starts to leave the screen, once for each photo.</summary>
    public event Action? OnPhotosCleared;

    /// <summary>Renders the current image of a camera and returns it as a new texture.</summary>
    public static Texture GetRenderTextureImage(Camera camera)
    {
        camera.RenderToTarget();
        return camera.RenderTarget.CopyToTexture();
    }

    /// <summary>Takes a photo with the next camera in turn.</summary>
    /// <param name="cameraPosition">Position in world space from which the photo flies out.</param>
    public void TakePhoto(Vector3 cameraPosition) => ShowNextPhoto(cameraPosition);

    /// <summary>Takes a photo with the camera at the given index. An invalid index selects the first camera.</summary>
    public void TakePhoto(Vector3 cameraPosition, int cameraIndex)
    {
        bool isValid = cameraIndex >= 0 && cameraIndex < snapCameras.Length;
        this.cameraIndex = isValid ? cameraIndex : 0;
        TakePhoto(cameraPosition);
    }

    /// <summary>Takes a photo with one of the <see cref="snapCameras"/>.</summary>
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
