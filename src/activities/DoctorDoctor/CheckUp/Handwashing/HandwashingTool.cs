using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Soap and wipe: they grow in for their step, follow a finger, go back to their place and shrink away.</summary>
abstract class HandwashingTool : AbstractTouchable
{
    public HandwashingController handwashingController = null!;
    public Vector2 centerPosition;

    Coroutine? movement;
    Coroutine? scaling;
    Coroutine? sounding;
    Vector2 dragOffset;

    /// <summary>It is in play.</summary>
    public bool isActive { get; private set; }

    protected UiRect Rect => this.Require<UiRect>();

    /// <summary>No finger has it, and it is not on its way anywhere.</summary>
    protected bool IsAtRest => !IsDragging && movement is not { IsRunning: true };

    public void HandleTimeout() => this.ShakeForAttention(25, vibrato: 2);

    public void HandleHide()
    {
        if (!isActive) return;
        isActive = false;
        IsTouchable = false;
        sounding?.Stop();
        handwashingController.Restart(ref scaling, this.Grow(1, 0, .4f, .6f, () => this.SetShown(false)));
    }

    protected void Appear(string sound, float bow)
    {
        isActive = true;
        this.SetShown(true);
        IsTouchable = true;
        movement?.Stop();
        Rect.AnchoredPosition = centerPosition;
        handwashingController.After(ref sounding, .1f, () => Room.PlayAudio(sound));
        handwashingController.Restart(ref scaling, this.Grow(0, 1, bow, .6f));
    }

    protected void MoveTo(Vector2 position, float seconds, float arc, Action? onComplete = null, Func<float, float>? ease = null)
    {
        var from = Rect.AnchoredPosition;
        Over(ref movement, seconds,
            t => Rect.AnchoredPosition = ArcTween.Lerp(from, position, new(0, arc), ease?.Invoke(t) ?? t), onComplete);
    }

    protected virtual void Return() => MoveTo(centerPosition, .3f, -15);

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        Room.CancelTimeout();
        movement?.Stop();
        dragOffset = Rect.AnchoredPosition - Rect.Holder().ToLocal(eventData.Position) ?? default;
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        if (Rect.Holder().ToLocal(eventData.Position) is { } point) Rect.AnchoredPosition = point + dragOffset;
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        Room.ResetTimeout();
        if (isActive) Return();
    }
}
