namespace Mobbi;

/// <summary>
/// Photos that a child takes: a flash, and a framed picture that flies out of the camera with a spin. All of them leave some seconds after
/// the last one was taken, or when they are touched or swiped away.
/// </summary>
public abstract class AbstractPhotoEffect : Component, IPointerDown, IPointerUp
{
    // Seconds of a flash.
    const float FlashTime = 1;

    // Seconds in which a picture flies to the middle.
    const float FlyTime = .5f;

    // Seconds without a new photo after which all pictures leave.
    const float ShowTime = 3.5f;

    // Seconds in which each of them leaves.
    const float ClearTime = 1;

    // Seconds between two that leave by themselves.
    const float LeaveInterval = .2f;

    // Seconds between the first two that are swiped away. The others follow ever faster.
    const float SwipeInterval = .1f;

    // A finger that goes further, as a share of the screen's height, has swiped.
    const float SwipeLength = .05f;

    // Where pictures are shown, and how far off they leave, as shares of the canvas's height.
    const float Height = .6f;
    const float ExitDistance = 1.5f;

    // The share of its size with which a picture sets out.
    const float StartScale = .15f;

    // How much further than usual a swipe sends it.
    const float SwipeSpeed = 1.5f;

    /// <summary>The template of a framed picture.</summary>
    public SceneObject framedPicturePrefab = null!;

    /// <summary>How many are shown at once; then the oldest is used again.</summary>
    public int picturePoolSize = 5;

    /// <summary>White, over everything.</summary>
    public UiImage flashImage = null!;

    public UiRoot canvasScaler = null!;

    UiRect[] pictures = [];

    // The flight of each picture, in or out.
    Coroutine?[] animations = [];
    Coroutine? clearing;

    /// <summary>Photos taken so far.</summary>
    protected int counter { get; private set; }

    float CanvasHeight => canvasScaler.Rect.Height;

    public virtual void OnPointerDown(PointerEvent eventData) { }

    public virtual void OnPointerUp(PointerEvent eventData)
    {
        var drag = eventData.Position - eventData.PressPosition;
        bool isTap = drag.Length() < SwipeLength * Screen.Height;
        Clear(swipe: isTap ? null : drag);
    }

    protected void TakePicture()
    {
        counter++;
        // Each tap takes a photo. A flash for each would bleach the picture, and flicker.
        if (!flashImage.Object.IsActive) Run(Flash());
        int slot = counter % picturePoolSize;
        Restart(ref animations[slot], AnimateNextFramedImage(slot));
        Clear(ShowTime);
    }

    /// <summary>All pictures leave, one after the other, in the place of what was planned for them.</summary>
    /// <param name="swipe">The way that a finger sends them; none lets them drift off to the left.</param>
    protected void Clear(float delay = 0, Vector2? swipe = null) =>
        Restart(ref clearing, ClearPicturesCoroutine(delay, swipe ?? -Vector2.UnitX, easeIn: swipe is null));

    /// <summary>Lets the next picture fly in, the oldest one if all are in use; see <see cref="FlyIn"/>.</summary>
    protected abstract IEnumerator<Wait> AnimateNextFramedImage(int slot);

    /// <summary>A picture has been made from the template.</summary>
    protected virtual void HandleMade(int slot, SceneObject picture) { }

    /// <summary>A picture begins to leave.</summary>
    protected abstract void HandleClearing();

    /// <summary>A picture is seen no longer.</summary>
    protected virtual void HandleHidden(int slot) { }

    /// <param name="from">The place in the world that the picture flies from.</param>
    protected IEnumerator<Wait> FlyIn(int slot, Vector3 from)
    {
        if (Camera.Main is not { } camera) yield break;
        var picture = pictures[slot];
        picture.Object.IsActive = true;
        picture.Transform.MoveToFront();
        var start = GeometryClasses.WorldToCanvasPosition(from, canvasScaler, camera);
        var end = CanvasHeight * new Vector2(camera.Aspect / 2, Height);
        float startTurn = (Chance.Value < .5f ? -360 : 360) * Chance.Range(2, 3f);
        float endTurn = Chance.Range(-10, 10f);
        yield return Over(FlyTime, progress =>
        {
            float way = Easing.Quadratic.Out(progress);
            picture.AnchoredPosition = Vector2.Lerp(start, end, way);
            picture.Transform.LocalAngles = new(0, 0, float.Lerp(startTurn, endTurn, way));
            picture.Transform.LocalScale = new(float.Lerp(StartScale, 1, Easing.Quadratic.In(progress)));
        });
    }

    protected override void OnStarted()
    {
        pictures = new UiRect[picturePoolSize];
        animations = new Coroutine?[picturePoolSize];
        for (int i = 0; i < picturePoolSize; i++)
        {
            var picture = framedPicturePrefab.Copy(Transform, isActive: false);
            pictures[i] = picture.GetOrAdd<UiRect>();
            // Places are counted from the lower left corner.
            pictures[i].AnchorMin = pictures[i].AnchorMax = Vector2.Zero;
            HandleMade(i, picture);
        }
        flashImage.ReceivesTouches = false;
        flashImage.Object.IsActive = false;
    }

    // Its routines have ended, and would have taken the pictures away.
    protected override void OnDisabled()
    {
        flashImage.OrNull()?.Object.IsActive = false;
        for (int i = 0; i < pictures.Length; i++) Hide(i);
    }

    void Hide(int slot)
    {
        animations[slot]?.Stop();
        pictures[slot].Object.IsActive = false;
        HandleHidden(slot);
    }

    IEnumerator<Wait> Flash()
    {
        flashImage.Object.IsActive = true;
        yield return Over(FlashTime, progress => flashImage.Colour = Tint.White.WithAlpha(1 - progress));
        flashImage.Object.IsActive = false;
    }

    IEnumerator<Wait> ClearPicturesCoroutine(float delay, Vector2 clearDir, bool easeIn)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        for (int visited = 0; visited < picturePoolSize; visited++)
        {
            int slot = Utils.Mod(counter - visited, picturePoolSize);
            if (!pictures[slot].Object.IsActive) continue;
            Restart(ref animations[slot], ClearImageCoroutine(slot, clearDir, easeIn));
            yield return Wait.Seconds(easeIn ? LeaveInterval : SwipeInterval / (visited + 1));
        }
    }

    IEnumerator<Wait> ClearImageCoroutine(int slot, Vector2 clearDir, bool easeIn)
    {
        var picture = pictures[slot];
        Vector2 start = picture.AnchoredPosition;
        Vector2 direction = clearDir.Normalized() * (CanvasHeight * ExitDistance);
        float startTurn = picture.Transform.LocalAngles.Z;
        float angle = 360 * Chance.Range(-1, 1f);
        HandleClearing();
        yield return Over(ClearTime, progress =>
        {
            float gone = easeIn ? Easing.Cubic.In(progress) : SwipeSpeed * progress;
            picture.AnchoredPosition = start + direction * gone;
            picture.Transform.LocalAngles = new(0, 0, startTurn + angle * gone);
        });
        Hide(slot);
    }
}
