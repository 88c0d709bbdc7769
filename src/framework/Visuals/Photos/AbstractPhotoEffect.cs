namespace Mobbi;

/// <summary>
/// Photos that a child takes: a flash, and a framed picture that flies out of the camera with a spin. All of them leave some seconds after
/// the last one was taken, or when they are touched or swiped away.
/// </summary>
public abstract class AbstractPhotoEffect : Component, IPointerDown, IPointerUp
{
    // Seconds: until the pictures leave, of a flash, of the flight to the middle and of the one out of the picture.
    const float ShowTime = 3.5f, FlashTime = 1, FlyTime = .5f, ClearTime = 1;

    // Seconds between two pictures that leave: by themselves, and swiped away, where each is faster than the one before.
    const float LeaveGap = .2f, SwipeGap = .1f;

    // Shares of the screen's height: a longer way is a swipe. Then of the canvas: where pictures are shown, and how far they leave.
    const float SwipeLength = .05f, Height = .6f, Away = 1.5f;

    const float StartScale = .15f, SwipeSpeed = 1.5f;

    readonly RunToken clearings = new();
    UiRect[] pictures = [];
    RunToken[] animations = [];

    /// <summary>A framed picture that all are copied from.</summary>
    public SceneObject? framedPicturePrefab;

    /// <summary>How many are shown at once; then the oldest is used again.</summary>
    public int picturePoolSize = 5;

    /// <summary>White, over everything.</summary>
    public UiImage? flashImage;

    public UiRoot? canvasScaler;

    /// <summary>Photos taken so far.</summary>
    protected int counter { get; private set; }

    float CanvasHeight => canvasScaler!.ReferenceSize?.Y ?? Screen.Height;

    public virtual void OnPointerDown(PointerEvent eventData) { }

    public virtual void OnPointerUp(PointerEvent eventData)
    {
        var drag = eventData.Position - eventData.PressPosition;
        bool isTap = drag.Length() < SwipeLength * Screen.Height;
        Run(ClearPicturesCoroutine(0, isTap ? -Vector2.UnitX : drag, isTap));
    }

    protected void TakePicture()
    {
        counter++;
        // Each tap takes a photo. A flash for each would bleach the picture, and flicker.
        if (!flashImage!.Object.IsActive) Run(Flash());
        Run(AnimateNextFramedImage());
        Run(ClearPicturesCoroutine(ShowTime, -Vector2.UnitX, easeIn: true));
    }

    /// <summary>Lets the next picture fly in; see <see cref="FlyIn"/>.</summary>
    protected abstract IEnumerator<Wait> AnimateNextFramedImage();

    /// <summary>A picture has been made from the template.</summary>
    protected virtual void HandleMade(int slot, SceneObject picture) { }

    /// <summary>A picture begins to leave.</summary>
    protected abstract void HandleClearing();

    /// <summary>A picture is seen no longer.</summary>
    protected virtual void HandleHidden(int slot) { }

    /// <summary>Takes the next picture of the pool: whatever else it was about to do is over.</summary>
    protected (int Slot, RunToken.RunOf Run) TakeSlot()
    {
        int slot = counter % picturePoolSize;
        return (slot, animations[slot].Next());
    }

    /// <param name="from">The place in the world that the picture flies from.</param>
    protected IEnumerator<Wait> FlyIn(int slot, RunToken.RunOf run, Vector3 from)
    {
        var (picture, camera) = (pictures[slot], Camera.Main!);
        picture.Object.IsActive = true;
        picture.Transform.MoveToFront();
        Vector2 start = GeometryClasses.WorldToCanvasPosition(from, canvasScaler!, camera), end =
            CanvasHeight * new Vector2(camera.Aspect / 2, Height);
        float startTurn = (Chance.Share < .5f ? -360 : 360) * Chance.Between(2, 3f), endTurn = Chance.Between(-10, 10f);
        for (float time = 0; time < FlyTime; time += Time.Delta)
        {
            float way = Tween.QuadOut(time, 0, 1, FlyTime);
            Place(Vector2.Lerp(start, end, way), float.Lerp(startTurn, endTurn, way),
                float.Lerp(StartScale, 1, Tween.QuadIn(time, 0, 1, FlyTime)));
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        Place(end, endTurn, 1);

        void Place(Vector2 at, float turn, float scale)
        {
            picture.AnchoredPosition = at;
            (picture.Transform.LocalAngles, picture.Transform.LocalScale) = (new(0, 0, turn), new(scale));
        }
    }

    protected IEnumerator<Wait> ClearPicturesCoroutine(float delay, Vector2 clearDir, bool easeIn)
    {
        var run = clearings.Next();
        if (delay > 0) yield return Wait.Seconds(delay);
        for (int visited = 0; visited < picturePoolSize && run.IsNewest; visited++)
        {
            int slot = Utils.Mod(counter - visited, picturePoolSize);
            if (!pictures[slot].Object.IsActive) continue;
            Run(ClearImageCoroutine(slot, clearDir, easeIn));
            yield return Wait.Seconds(easeIn ? LeaveGap : SwipeGap / (visited + 1));
        }
    }

    protected override void OnStarted()
    {
        (pictures, animations) = (new UiRect[picturePoolSize], new RunToken[picturePoolSize]);
        for (int i = 0; i < picturePoolSize; i++)
        {
            var picture = framedPicturePrefab!.Copy(Transform, isActive: false);
            (pictures[i], animations[i]) = (picture.GetOrAdd<UiRect>(), new());
            // Places are counted from the lower left corner.
            (pictures[i].AnchorLow, pictures[i].AnchorHigh) = (Vector2.Zero, Vector2.Zero);
            HandleMade(i, picture);
        }
        flashImage!.ReceivesTouches = false;
        flashImage.Object.IsActive = false;
    }

    // Nobody is left to take them away.
    protected override void OnDisabled()
    {
        flashImage.OrNone()?.Object.IsActive = false;
        for (int i = 0; i < pictures.Length; i++) Hide(i);
    }

    void Hide(int slot)
    {
        animations[slot].Cancel();
        pictures[slot].Object.IsActive = false;
        HandleHidden(slot);
    }

    IEnumerator<Wait> Flash()
    {
        flashImage!.Object.IsActive = true;
        yield return Over(FlashTime, share => flashImage.Colour = Tint.White.Faded(1 - share));
        flashImage.Object.IsActive = false;
    }

    IEnumerator<Wait> ClearImageCoroutine(int slot, Vector2 clearDir, bool easeIn)
    {
        var run = animations[slot].Next();
        var picture = pictures[slot];
        Vector2 start = picture.AnchoredPosition, way = clearDir.Unit() * (CanvasHeight * Away);
        float startTurn = picture.Transform.LocalAngles.Z, turn = 360 * Chance.Between(-1, 1f);
        HandleClearing();
        for (float time = 0; time < ClearTime; time += Time.Delta)
        {
            float share = easeIn ? Tween.CubicIn(time, 0, 1, ClearTime) : SwipeSpeed * time;
            picture.AnchoredPosition = start + way * share;
            picture.Transform.LocalAngles = new(0, 0, startTurn + turn * share);
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        Hide(slot);
    }
}
