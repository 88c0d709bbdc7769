namespace Mobbi;

/// <summary>
/// Base class for photo effects: the screen flashes, and a framed photo flies out of a toy camera. All photos leave the screen a few
/// seconds after the last one was taken, or when the player taps them or swipes them away.
/// </summary>
public abstract class AbstractPhotoEffect : Component, IPointerDown, IPointerUp
{
    // Duration of the flash when a photo is taken, in seconds.
    const float FlashTime = 1;

    // Delay after the last photo before all photos leave the screen, in seconds.
    const float ShowTime = 3.5f;

    // Interval at which the photos leave the screen automatically, in seconds.
    const float LeaveInterval = .2f;

    // Interval between the first two photos that leave the screen after a swipe, in seconds. Decreases with each photo.
    const float SwipeInterval = .1f;

    // Minimum length of a swipe on the photos, as a fraction of the screen height. Shorter drags count as taps.
    const float SwipeLength = .05f;

    // Height at which the photos are shown, as a fraction of the canvas height.
    const float Height = .6f;

    // Distance by which photos move when they leave the screen, as a fraction of the canvas height.
    const float ExitDistance = 1.5f;

    /// <summary>Prefab of a framed photo.</summary>
    public SceneObject framedPicturePrefab = null!;

    /// <summary>Maximum number of photos on the screen. If there are more, the oldest photo is reused.</summary>
    public int picturePoolSize = 5;

    /// <summary>White full-screen image for the flash when a photo is taken.</summary>
    public UiImage flashImage = null!;

    public UiRoot canvasScaler = null!;

    FramedPhoto[] framedPhotos = [];
    Coroutine? clearing;

    /// <summary>Number of photos that have been taken so far.</summary>
    protected int PhotoCount { get; private set; }

    float CanvasHeight => canvasScaler.Rect.Height;

    public virtual void OnPointerDown(PointerEvent eventData) { }

    public virtual void OnPointerUp(PointerEvent eventData)
    {
        var drag = eventData.Position - eventData.PressPosition;
        bool isTap = drag.Length() < SwipeLength * Screen.Height;
        StartClearingPhotos(swipe: isTap ? null : drag);
    }

    /// <summary>Takes a photo: the screen flashes, and the photo flies out of the toy camera.</summary>
    /// <param name="cameraPosition">Position of the toy camera, in world space.</param>
    protected void ShowNextPhoto(Vector3 cameraPosition)
    {
        PhotoCount++;
        // Every tap takes a photo, but overlapping flashes would flicker.
        if (!flashImage.Object.IsActive) RunCoroutine(Flash());
        int slot = PhotoCount % picturePoolSize;
        framedPhotos[slot].Play(AnimateNextFramedImage(slot, cameraPosition));
        StartClearingPhotos(ShowTime);
    }

    /// <summary>
    /// Makes all photos leave the screen one after the other. Replaces a previous call that is still waiting or in progress.
    /// </summary>
    /// <param name="swipe">Direction in which the player has swiped. If null, the photos drift to the left.</param>
    /// <param name="delay">Delay in seconds.</param>
    protected void StartClearingPhotos(float delay = 0, Vector2? swipe = null) =>
        Restart(ref clearing, ClearPicturesCoroutine(delay, swipe ?? -Vector2.UnitX, easeIn: swipe is null));

    /// <summary>
    /// Coroutine that shows the next photo, usually with <see cref="FlyIn"/>. If all slots are in use, it replaces the oldest photo.
    /// </summary>
    /// <param name="cameraPosition">Position from which the photo flies out, in world space.</param>
    protected abstract IEnumerator<Wait> AnimateNextFramedImage(int slot, Vector3 cameraPosition);

    /// <summary>Prepares a new photo. Called when it has been created from the prefab. Has no effect by default.</summary>
    protected virtual void SetUpPhoto(int slot, SceneObject photo) { }

    /// <summary>Called when a photo starts to leave the screen.</summary>
    protected abstract void HandlePhotoLeaving();

    /// <summary>Called when a photo has left the screen and been hidden. Has no effect by default.</summary>
    protected virtual void HandlePhotoHidden(int slot) { }

    /// <summary>Coroutine in which a photo flies from a position to the centre of the screen.</summary>
    /// <param name="from">Initial position in world space.</param>
    protected IEnumerator<Wait> FlyIn(int slot, Vector3 from)
    {
        if (Camera.Main is not { } camera) yield break;
        var start = GeometryClasses.WorldToCanvasPosition(from, canvasScaler, camera);
        var end = CanvasHeight * new Vector2(camera.Aspect / 2, Height);
        yield return Wait.For(framedPhotos[slot].FlyIn(start, end));
    }

    protected override void OnStarted()
    {
        framedPhotos = new FramedPhoto[picturePoolSize];
        for (int i = 0; i < picturePoolSize; i++) AddPhoto(i);
        flashImage.ReceivesTouches = false;
        flashImage.Object.IsActive = false;
    }

    // The coroutines that would hide the photos have stopped, so hide them here.
    protected override void OnDisabled()
    {
        flashImage.AliveOrNull()?.Object.IsActive = false;
        for (int i = 0; i < framedPhotos.Length; i++) Hide(i);
    }

    void AddPhoto(int slot)
    {
        var photo = framedPicturePrefab.Copy(Transform, isActive: false);
        var rect = photo.GetOrAdd<UiRect>();
        // Positions are relative to the lower left corner.
        rect.AnchorMax = Vector2.Zero;
        rect.AnchorMin = Vector2.Zero;
        framedPhotos[slot] = new(rect, this);
        SetUpPhoto(slot, photo);
    }

    void Hide(int slot)
    {
        framedPhotos[slot].Hide();
        HandlePhotoHidden(slot);
    }

    IEnumerator<Wait> Flash()
    {
        flashImage.Object.IsActive = true;
        yield return Over(FlashTime, progress => flashImage.Colour = RgbaColour.White.WithAlpha(1 - progress));
        flashImage.Object.IsActive = false;
    }

    IEnumerator<Wait> ClearPicturesCoroutine(float delay, Vector2 clearDir, bool easeIn)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        for (int i = 0; i < picturePoolSize; i++)
        {
            int slot = Utils.Mod(PhotoCount - i, picturePoolSize);
            if (!framedPhotos[slot].IsVisible) continue;
            framedPhotos[slot].Play(ClearImageCoroutine(slot, clearDir, easeIn));
            yield return Wait.Seconds(easeIn ? LeaveInterval : SwipeInterval / (i + 1));
        }
    }

    IEnumerator<Wait> ClearImageCoroutine(int slot, Vector2 clearDir, bool easeIn)
    {
        Vector2 path = clearDir.Normalized() * (CanvasHeight * ExitDistance);
        float rotation = 360 * GameRandom.Range(-1, 1f);
        HandlePhotoLeaving();
        yield return Wait.For(framedPhotos[slot].FlyOut(path, rotation, easeIn));
        Hide(slot);
    }
}
