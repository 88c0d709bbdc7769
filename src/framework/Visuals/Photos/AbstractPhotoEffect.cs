namespace Mobbi;

/// <summary>
/// Base class for photo effects: the screen flashes, and a framed photo flies out of a toy camera. The photos leave the screen after a few
/// seconds, or when the player taps or swipes them away.
/// </summary>
public abstract class AbstractPhotoEffect : Component, IPointerDown, IPointerUp
{
    // Delay after the last photo before all photos leave the screen, in seconds.
    const float ShowTime = 3.5f;

    // Minimum length of a swipe on the photos, as a fraction of the screen height. Shorter drags count as taps.
    const float SwipeLength = .05f;

    // Height at which the photos are shown, as a fraction of the canvas height.
    const float Height = .6f;

    // Length of a photo's flight off the screen, as a fraction of the canvas height.
    const float ExitDistance = 1.5f;

    /// <summary>Prefab of a framed photo.</summary>
    public SceneObject framedPicturePrefab = null!;

    /// <summary>Maximum number of photos on the screen. Another one replaces the oldest.</summary>
    public int picturePoolSize = 5;

    /// <summary>Full-screen white image for the camera flash.</summary>
    public UiImage flashImage = null!;

    public UiRoot canvasScaler = null!;

    readonly PhotoFlash flash;
    FramedPhoto[] framedPhotos = [];
    Coroutine? clearing;

    protected AbstractPhotoEffect() => flash = new(this);

    /// <summary>Number of photos taken so far.</summary>
    protected int PhotoCount { get; private set; }

    float CanvasHeight => canvasScaler.Rect.Height;

    protected override void OnStarted()
    {
        framedPhotos = new FramedPhoto[picturePoolSize];
        for (int i = 0; i < framedPhotos.Length; i++) framedPhotos[i] = CreatePhoto();
        flashImage.ReceivesTouches = false;
        flash.Hide();
    }

    FramedPhoto CreatePhoto()
    {
        var frame = framedPicturePrefab.Copy(Transform, isActive: false);
        var rect = frame.GetOrAdd<UiRect>();
        // Positions are relative to the lower left corner.
        rect.AnchorMax = Vector2.Zero;
        rect.AnchorMin = Vector2.Zero;
        return new(rect, FindPhotoImage(frame), this);
    }

    /// <summary>Returns the image inside a photo frame. Called once for each instance of the prefab.</summary>
    protected abstract UiImage FindPhotoImage(SceneObject frame);

    /// <summary>Takes a photo: the screen flashes, and the photo flies out of the toy camera.</summary>
    /// <param name="cameraPosition">Position of the toy camera, in world space.</param>
    protected void ShowNextPhoto(Vector3 cameraPosition)
    {
        PhotoCount++;
        flash.Show();
        var photo = GetPhoto(PhotoCount);
        photo.Play(AnimateNextFramedImage(photo, cameraPosition));
        StartClearingPhotos(ShowTime);
    }

    // Photos are numbered in the order in which they are taken, and reused in turn.
    FramedPhoto GetPhoto(int number) => framedPhotos[Utils.Mod(number, framedPhotos.Length)];

    /// <summary>Coroutine that sets the texture of a new photo and shows it, usually with <see cref="FlyIn"/>.</summary>
    /// <param name="photo">Photo to show. If all are on the screen, this is the oldest one.</param>
    /// <param name="cameraPosition">Position of the toy camera from which the photo flies out, in world space.</param>
    protected abstract IEnumerator<Wait> AnimateNextFramedImage(FramedPhoto photo, Vector3 cameraPosition);

    /// <summary>Coroutine that makes a photo fly to the centre of the screen.</summary>
    /// <param name="from">Start position in world space.</param>
    protected IEnumerator<Wait> FlyIn(FramedPhoto photo, Vector3 from)
    {
        if (Camera.Main is not { } camera) yield break;
        var start = GeometryClasses.WorldToCanvasPosition(from, canvasScaler, camera);
        var end = CanvasHeight * new Vector2(camera.Aspect / 2, Height);
        yield return Wait.For(photo.FlyIn(start, end));
    }

    public virtual void OnPointerDown(PointerEvent eventData) { }

    public virtual void OnPointerUp(PointerEvent eventData)
    {
        var drag = eventData.Position - eventData.PressPosition;
        bool isTap = drag.Length() < SwipeLength * Screen.Height;
        StartClearingPhotos(swipe: isTap ? null : drag);
    }

    /// <summary>Makes all photos leave the screen one by one. Replaces an earlier call that has not finished yet.</summary>
    /// <param name="swipe">Direction of the player's swipe. If null, the photos drift to the left.</param>
    /// <param name="delay">Delay in seconds.</param>
    protected void StartClearingPhotos(float delay = 0, Vector2? swipe = null) =>
        Restart(ref clearing, ClearPicturesCoroutine(delay, new PhotoExit(swipe)));

    IEnumerator<Wait> ClearPicturesCoroutine(float delay, PhotoExit exit)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        for (int i = 0; i < framedPhotos.Length; i++)
        {
            var photo = GetPhoto(PhotoCount - i);
            // Another tap must not slow down a photo that is already leaving. A swipe can still change its direction.
            if (!photo.IsVisible || photo.IsLeaving && !exit.IsSwipe) continue;
            photo.Play(ClearImageCoroutine(photo, exit));
            yield return Wait.Seconds(exit.GetInterval(i));
        }
    }

    IEnumerator<Wait> ClearImageCoroutine(FramedPhoto photo, PhotoExit exit)
    {
        float distance = CanvasHeight * ExitDistance;
        float rotation = 360 * GameRandom.Range(-1, 1f);
        HandlePhotoLeaving();
        yield return Wait.For(photo.FlyOut(exit, distance, rotation));
        Hide(photo);
    }

    /// <summary>Called when a photo starts to leave the screen.</summary>
    protected abstract void HandlePhotoLeaving();

    void Hide(FramedPhoto photo)
    {
        photo.Hide();
        HandlePhotoHidden(photo);
    }

    /// <summary>Called when a photo has left the screen and is hidden. Does nothing by default.</summary>
    protected virtual void HandlePhotoHidden(FramedPhoto photo) { }

    // The coroutines that would hide the photos have stopped, so hide them here.
    protected override void OnDisabled()
    {
        flash.Hide();
        foreach (var photo in framedPhotos) Hide(photo);
    }
}
