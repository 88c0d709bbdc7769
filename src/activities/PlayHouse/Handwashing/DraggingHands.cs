namespace Mobbi.PlayHouse;

/// <summary>Lets a finger tap the hands and push them about in a box. While they are soapy, that is rubbing.</summary>
sealed class DraggingHands : Component, IPointerClick, IPointerUp, IDragBegin, IDrag
{
    /// <summary>Seconds of dragging that count as one more tap.</summary>
    const float BubbleResetTime = .6f;

    public HandwashingController game = null!;
    public UiRect handRect = null!;

    /// <summary>Lowest and highest place on the canvas.⧉2</summary>
    public Vector2 xHandLimits;
    public Vector2 yHandLimits;

    Coroutine? returning;
    Vector2 originalPosition;
    float bubbleSpawnTimer;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) Touch();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        bubbleSpawnTimer = 0;
        returning?.Stop();
    }

    public void OnDrag(PointerEvent pointer)
    {
        var position = handRect.AnchoredPosition + pointer.Delta / handRect.RequireAbove<UiRoot>().ScaleFactor;
        if (position.X > xHandLimits.X && position.X < xHandLimits.Y && position.Y > yHandLimits.X && position.Y < yHandLimits.Y)
            handRect.AnchoredPosition = position;
        if (pointer.Delta != default)
        {
            if (bubbleSpawnTimer >= BubbleResetTime)
            {
                bubbleSpawnTimer = 0;
                Touch();
            }
            if (game.InteractionBubbles) game.bubbleSpawner.TapInteractionTimerReset();
        }
        bubbleSpawnTimer += Time.Delta;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        var from = handRect.AnchoredPosition;
        Over(ref returning, .4f, progress => handRect.AnchoredPosition = Vector2.Lerp(from, originalPosition, progress));
    }

    protected override void OnCreated() => originalPosition = handRect.AnchoredPosition;

    protected override void OnEnabled() => handRect.AnchoredPosition = originalPosition;

    void Touch()
    {
        game.bubbleSpawner.BubbleSpawn();
        game.handsController.HandsInteraction();
    }
}
