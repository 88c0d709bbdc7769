using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Base class for the soap dispenser and the towel, which the player drags over the patient's hands. When released, the tool returns to its
/// place.
/// </summary>
abstract class HandwashingTool : AbstractTouchable
{
    public HandwashingController handwashingController = null!;

    /// <summary>Resting position of the soap dispenser or the towel, to which it returns after a drag.</summary>
    public Vector2 centerPosition;

    Coroutine? movement;
    Coroutine? scaling;
    Coroutine? delayedSound;
    Vector2 dragOffset;

    /// <summary>Whether the tool is available in the current hand-washing step. Otherwise, it is hidden.</summary>
    public bool isActive { get; private set; }

    protected UiRect Rect => field ??= this.Require<UiRect>();

    /// <summary>Whether the soap dispenser or the towel is neither dragged nor moving.</summary>
    protected bool IsAtRest => !IsDragging && movement is not { IsRunning: true };

    public void HandleTimeout() => this.ShakeForAttention(25, vibrato: 2);

    public void HandleHide()
    {
        if (!isActive) return;
        isActive = false;
        IsTouchable = false;
        delayedSound?.Stop();
        handwashingController.Restart(ref scaling, this.Grow(from: 1, to: 0, arc: .4f, seconds: .6f, () => this.SetShown(false)));
    }

    protected void Appear(string sound, float overshoot)
    {
        isActive = true;
        this.SetShown(true);
        IsTouchable = true;
        movement?.Stop();
        Rect.AnchoredPosition = centerPosition;
        handwashingController.After(ref delayedSound, seconds: .1f, () => Room.PlayAudio(sound));
        handwashingController.Restart(ref scaling, this.Grow(from: 0, to: 1, arc: overshoot, seconds: .6f));
    }

    /// <summary>Moves the soap dispenser or the towel to a position, along an arc.</summary>
    /// <param name="arcHeight">Vertical offset of the arc from a straight path, at its midpoint. Negative for an arc below the
    /// path.</param>
    protected void MoveTo(Vector2 position, float seconds, float arcHeight, Action? onComplete = null, Func<float, float>? ease = null)
    {
        var start = Rect.AnchoredPosition;
        Over(ref movement, seconds, t =>
        {
            float progress = ease?.Invoke(t) ?? t;
            Rect.AnchoredPosition = ArcTween.Lerp(start, position, new(0, arcHeight), progress);
        }, onComplete);
    }

    protected virtual void ReturnToCentre() => MoveTo(centerPosition, seconds: .3f, arcHeight: -15);

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        Room.CancelTimeout();
        movement?.Stop();
        // The pointer is outside the canvas if the camera does not see it.
        if (Rect.GetHolder().PixelToLocal(eventData.Position) is { } pointerPosition) dragOffset = Rect.AnchoredPosition - pointerPosition;
        else dragOffset = default;
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        if (Rect.GetHolder().PixelToLocal(eventData.Position) is { } pointerPosition) Rect.AnchoredPosition = pointerPosition + dragOffset;
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        Room.ResetTimeout();
        if (isActive) ReturnToCentre();
    }
}
