using static Mobbi.DoctorDoctor.HeartbeatSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// X-ray lens, which shows the skeleton and the swallowed toy. When the player holds it over the toy, the toy shakes and comes out.
/// </summary>
sealed class HeartbeatXRayViewer : AbstractTouchable
{
    /// <summary>Rectangle of the patient's picture, to which the X-ray lens is confined.</summary>
    public UiRect container = null!;

    /// <summary>
    /// X-ray image inside the lens. Moves in the opposite direction to the lens, so that it stays aligned with the patient's picture.
    /// </summary>
    public UiRect xrayPicture = null!;

    /// <summary>
    /// Maximum horizontal and vertical distance of the X-ray lens from the swallowed toy for the toy to count as found, in canvas units.
    /// </summary>
    public Vector2 xrayRect = new(140);

    UiRect? targetObject;
    HeartbeatSceneController.Ailment ailment;
    Vector2 dragOffset;
    Vector2 targetPosition;
    Coroutine? shaking;

    /// <summary>Raised when the swallowed toy has come out. The argument is its position on the patient's picture.</summary>
    public event Action<Vector2>? OnSuccess;

    public Vector2 Position
    {
        get => this.Require<UiRect>().AnchoredPosition;
        set => this.Require<UiRect>().AnchoredPosition = value;
    }

    /// <summary>Whether the X-ray lens is over the swallowed toy.</summary>
    public bool IsOverTarget => targetObject is not null && Vector2.LessThanAll(Vector2.Abs(targetPosition - Position), xrayRect);

    /// <summary>Clamps a position to the patient's picture. Otherwise, the player could lose the X-ray lens behind the frame.</summary>
    public Vector2 ClampToPicture(Vector2 position) => Vector2.Clamp(position, -container.Size / 2, container.Size / 2);

    /// <summary>Sets the swallowed toy to find with the X-ray lens.</summary>
    public void SetTarget(UiRect target, HeartbeatSceneController.Ailment ailment)
    {
        targetObject = target;
        targetPosition = target.AnchoredPosition;
        this.ailment = ailment;
    }

    public void EndSearch()
    {
        shaking?.Stop();
        targetObject = null;
    }

    protected override void OnLateUpdate()
    {
        xrayPicture.AnchoredPosition = -Position / this.GetScale();
        xrayPicture.SetScale(1 / this.GetScale());
        if (targetObject is null) return;
        if (IsOverTarget)
        {
            if (shaking is not { IsRunning: true }) shaking = RunCoroutine(ShakeToyOut(targetObject));
            return;
        }
        shaking?.Stop();
        targetObject.AnchoredPosition = targetPosition;
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        if (container.PixelToLocal(eventData.Position) is { } pointerPosition) dragOffset = Position - pointerPosition;
        else dragOffset = default;
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        if (container.PixelToLocal(eventData.Position) is { } pointerPosition) Position = ClampToPicture(pointerPosition + dragOffset);
    }

    IEnumerator<Wait> ShakeToyOut(UiRect toy)
    {
        const float MinAmplitude = 5, MaxAmplitude = 20;
        Room.PlayHeartbeatAudio(ailment, isXray: true);
        yield return Over(1.5f, t =>
            toy.AnchoredPosition = targetPosition + GameRandom.PointInCircle() * float.Lerp(MinAmplitude, MaxAmplitude, t));
        targetObject = null;
        toy.SetShown(false);
        OnSuccess?.Invoke(targetPosition);
    }
}
