namespace Quillmark.AnnouncementsUI;

/// <summary>
/// Carousel: a horizontally scrolling list of cards with equal widths. When scrolling ends, the nearest card snaps to the centre.
/// </summary>
public sealed class ScrollableList : Component, IDrag, IDragEnd
{
    // Duration of the movement with which a card snaps to the centre of the list, in seconds.
    const float MoveTime = .1f;

    // Distance tolerance for a card in the centre of the list, in card widths.
    const float CentreTolerance = .001f;

    // Distance to the centre of the list at which a dragged card snaps to it, in card widths.
    const float SnapDistance = .5f;

    public UiRect viewport = null!;

    /// <summary>
    /// Parent of the cards. There must be no gaps between the cards, and the left edge must be anchored to the left edge of the viewport.
    /// </summary>
    public UiRect content = null!;

    UiRoot scaler = null!;
    Coroutine? move;

    // Size of the viewport for which a card was last centred. Null if a card must be centred regardless of the size.
    Vector2? centredSize;
    bool skipNextLateUpdate = true;

    CardRow Cards => new(viewport, content);

    bool IsAnimating => move is { IsRunning: true };

    float X
    {
        get => content.AnchoredPosition.X;
        set => content.AnchoredPosition = content.AnchoredPosition with { X = value };
    }

    /// <summary>Index of the card in the centre, with a fractional part between two cards. -1 if the list is empty.</summary>
    public float FocusPosition => Cards.FocusPosition;

    int NearestIndex => (int)MathF.Round(FocusPosition);

    /// <summary>Arranges newly added cards side by side, and moves the current card to the centre.</summary>
    public void ArrangeCards()
    {
        content.UpdateLayout();
        MoveCurrentToFocus(immediate: true);
    }

    /// <summary>Scrolls the list by a number of cards. Negative numbers scroll back.</summary>
    public void Move(int steps)
    {
        int index = NearestIndex + steps;
        if (!IsAnimating && index >= 0 && index < Cards.Count) Focus(index, immediate: false);
    }

    /// <summary>Scrolls the list to a card.</summary>
    public void Focus(int index, bool immediate)
    {
        float start = X;
        float target = Cards.GetXToCentre(index);
        move?.Stop();
        if (immediate) ScrollTo(target);
        else Over(ref move, MoveTime, progress => ScrollTo(float.Lerp(start, target, progress)));
    }

    /// <summary>Scrolls the list to the card that is nearest to the centre.</summary>
    public void MoveCurrentToFocus(bool immediate)
    {
        if (FocusPosition != CardRow.NoFocusPosition) Focus(NearestIndex, immediate);
    }

    /// <summary>
    /// Updates the focus of all cards. The focus is 1 in the centre of the list, and 0 at a distance of at least one card width.
    /// </summary>
    public void UpdateFocus()
    {
        float position = FocusPosition;
        for (int i = 0; i < Cards.Count; i++)
        {
            float focus = CalculateFocus(distance: MathF.Abs(i - position));
            content.Transform.Children[i].Object.Get<IScrollableListElement>()?.FocusUpdate(focus);
        }
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsAnimating || pointer.Delta.X == 0) return;
        float positionBeforeDrag = FocusPosition;
        X += pointer.Delta.X / scaler.ScaleFactor;
        UpdateFocus();
        SnapToNextCard(positionBeforeDrag, direction: pointer.Delta.X);
    }

    public void OnDragEnd(PointerEvent pointer) => MoveCurrentToFocus(immediate: false);

    protected override void OnStarted() => scaler = viewport.RequireInParents<UiRoot>();

    protected override void OnLateUpdate()
    {
        if (skipNextLateUpdate)
        {
            skipNextLateUpdate = false;
            return;
        }
        var size = viewport.Area.Size;
        if (size == centredSize) return;
        centredSize = size;
        MoveCurrentToFocus(immediate: true);
    }

    // The movement may have been interrupted, so a card must be centred when the list is enabled again.
    protected override void OnDisabled() => centredSize = null;

    // Returns the focus of a card at a distance from the centre of the list, in card widths.
    static float CalculateFocus(float distance)
    {
        float focus = 1 - MathF.Min(distance, 1);
        if (focus > 1 - CentreTolerance) return 1;
        return focus < CentreTolerance ? 0 : focus;
    }

    // Snaps to a card that the drag has brought close to the centre.
    void SnapToNextCard(float positionBeforeDrag, float direction)
    {
        float nextPosition = direction > 0 ? MathF.Floor(positionBeforeDrag) : MathF.Ceiling(positionBeforeDrag);
        float distance = MathF.Abs(nextPosition - positionBeforeDrag);
        if (distance is > CentreTolerance and < SnapDistance) Focus((int)nextPosition, immediate: false);
    }

    void ScrollTo(float x)
    {
        X = x;
        UpdateFocus();
    }
}
