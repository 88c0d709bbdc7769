namespace Mobbi.PlayHouse;

/// <summary>Lets the player tap the hands and drag them within limits. Dragging soapy hands counts as rubbing them.</summary>
sealed class DraggingHands : Component, IPointerClick, IPointerUp, IDragBegin, IDrag
{
    /// <summary>Interval at which dragged hands react as if they were tapped, in seconds.</summary>
    const float BubbleResetTime = .6f;

    public HandwashingController game = null!;
    public UiRect handRect = null!;

    /// <summary>Range of the hands' x coordinate on the canvas: minimum in X, maximum in Y.</summary>
    public Vector2 xHandLimits;

    /// <summary>Range of the hands' y coordinate on the canvas: minimum in X, maximum in Y.</summary>
    public Vector2 yHandLimits;

    Coroutine? returning;
    Vector2 originalPosition;
    float bubbleSpawnTimer;

    protected override void OnCreated() => originalPosition = handRect.AnchoredPosition;

    protected override void OnEnabled() => handRect.AnchoredPosition = originalPosition;

    public void OnPointerClick(PointerEvent pointer) => HandleTouch();

    void HandleTouch()
    {
        game.bubbleSpawner.BubbleSpawn();
        game.handsController.HandsInteraction();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        bubbleSpawnTimer = 0;
        returning?.Stop();
    }

    public void OnDrag(PointerEvent pointer)
    {
        var position = handRect.AnchoredPosition + pointer.Delta / handRect.RequireInParents<UiRoot>().ScaleFactor;
        if (IsWithinLimits(position)) handRect.AnchoredPosition = position;
        if (pointer.Delta != default) HandleRub();
        bubbleSpawnTimer += Time.Delta;
    }

    bool IsWithinLimits(Vector2 position) =>
        position.X > xHandLimits.X && position.X < xHandLimits.Y && position.Y > yHandLimits.X && position.Y < yHandLimits.Y;

    void HandleRub()
    {
        if (bubbleSpawnTimer >= BubbleResetTime)
        {
            bubbleSpawnTimer = 0;
            HandleTouch();
        }
        if (game.InteractionBubbles) game.bubbleSpawner.TapInteractionTimerReset();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        bool isStillDragged = Pointers.Fingers.Any(finger => finger is { IsDown: true, IsDragging: true } && finger.Dragged == Object);
        if (isStillDragged) return;
        var startPosition = handRect.AnchoredPosition;
        Over(ref returning, seconds: .4f, progress => handRect.AnchoredPosition = Vector2.Lerp(startPosition, originalPosition, progress));
    }
}
