namespace Mobbi;

/// <summary>Takes real photos: each shows what one of its cameras sees at that moment.</summary>
public class RenderTexturePhotoEffect : AbstractPhotoEffect
{
    /// <summary>Each with a render texture of its own. They take turns.</summary>
    public Camera[] snapCameras = [];

    readonly Dictionary<int, RenderTexturePhoto> photos = [];
    Vector3 from;
    int cameraIndex;

    public RenderTexturePhotoEffect() => picturePoolSize = 3;

    /// <summary>Raised for each photo that begins to leave.</summary>
    public event Action? OnPhotosCleared;

    /// <summary>What a camera sees now, kept for good.</summary>
    public static Texture GetRenderTextureImage(Camera camera)
    {
        camera.Draw();
        return camera.Target.Read();
    }

    /// <param name="cameraPosition">The place in the world that the photo flies from.</param>
    public void TakePhoto(Vector3 cameraPosition)
    {
        from = cameraPosition;
        TakePicture();
    }

    /// <inheritdoc cref="TakePhoto(Vector3)"/>
    public void TakePhoto(Vector3 cameraPosition, int cameraIndex)
    {
        this.cameraIndex = cameraIndex >= 0 && cameraIndex < snapCameras.Length ? cameraIndex : 0;
        TakePhoto(cameraPosition);
    }

    /// <inheritdoc cref="TakePhoto(Vector3)"/>
    public void TakePhoto(Vector3 cameraPosition, Camera camera) => TakePhoto(cameraPosition, Array.IndexOf(snapCameras, camera));

    public void ClearPhotos() => Clear();

    protected override IEnumerator<Wait> AnimateNextFramedImage(int slot)
    {
        // The next photo may be asked for before this one flies.
        var start = from;
        var camera = snapCameras[cameraIndex];
        cameraIndex = (cameraIndex + 1) % snapCameras.Length;
        yield return Wait.FrameEnd;
        photos[slot].SetTexture(GetRenderTextureImage(camera));
        yield return Wait.For(FlyIn(slot, start));
    }

    protected override void HandleMade(int slot, SceneObject picture) => photos[slot] = picture.Require<RenderTexturePhoto>();

    protected override void HandleClearing() => OnPhotosCleared?.Invoke();

    protected override void HandleHidden(int slot) => photos[slot].Dispose();
}
