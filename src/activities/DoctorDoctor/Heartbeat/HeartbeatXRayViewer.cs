using static Mobbi.DoctorDoctor.HeartbeatSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>The lens that shows bones and toy. Held over the toy, it shakes that out.</summary>
sealed class HeartbeatXRayViewer : AbstractTouchable
{
    public UiRect container = null!;

    /// <summary>What the lens shows: it is shifted back so that it stands still on the picture.</summary>
    public UiRect inside = null!;

    /// <summary>Half the size of the part of the lens that counts.</summary>
    public Vector2 xrayRect = new(140);

    UiRect? targetObject;
    HeartbeatSceneController.Ailment ailment;
    Vector2 dragOffset;
    Vector2 targetPosition;
    Coroutine? shaking;

    public event Action<Vector2>? OnSuccess;

    public Vector2 Position
    {
        get => this.Require<UiRect>().AnchoredPosition;
        set => this.Require<UiRect>().AnchoredPosition = value;
    }

    bool IsOverTarget => Vector2.LessThanAll(Vector2.Abs(targetPosition - Position), xrayRect);

    public void SetTarget(UiRect target, HeartbeatSceneController.Ailment toy)
    {
        targetObject = target;
        targetPosition = target.AnchoredPosition;
        ailment = toy;
    }

    public void EndSearch()
    {
        shaking?.Stop();
        targetObject = null;
    }

    protected override void OnLateUpdate()
    {
        inside.AnchoredPosition = -Position / this.Scale();
        inside.SetScale(1 / this.Scale());
        if (targetObject is null) return;
        if (!IsOverTarget)
        {
            shaking?.Stop();
            targetObject.AnchoredPosition = targetPosition;
        }
        else if (shaking is not { IsRunning: true }) shaking = Run(ShakeOut(targetObject));
    }

    protected override void HandleTap() => Transform.PunchScale(new(.1f), .4f, vibrato: 5);

    protected override void HandleDragBegin(PointerEvent eventData) =>
        dragOffset = Position - container.ToLocal(eventData.Position) ?? default;

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        // Let go beside the picture, no finger would find it again.
        if (container.ToLocal(eventData.Position) is { } point)
            Position = Vector2.Clamp(point + dragOffset, -container.Size / 2, container.Size / 2);
    }

    IEnumerator<Wait> ShakeOut(UiRect toy)
    {
        Room.PlayHeartbeatAudio(ailment, isXray: true);
        yield return Over(1.5f, t => toy.AnchoredPosition = targetPosition + Chance.InCircle() * float.Lerp(5, 20, t));
        targetObject = null;
        toy.SetShown(false);
        OnSuccess?.Invoke(targetPosition);
    }
}
