namespace Quillmark.AnnouncementsUI;

/// <summary>
/// Carousel: a horizontal scrolling list of elements with the same width. When released, the nearest element snaps to the centre.
/// </summary>
public sealed class ScrollableList : Component, IDrag, IDragEnd
{
    // Duration of the scroll animation, in seconds.
    const float MoveTime = .1f;

    // Maximum distance from the centre of the list at which an element counts as centred, in element widths.
    const float CentreTolerance = .001f;

    // Distance from the centre of the list below which a dragged element snaps to it, in element widths.
    const float SnapDistance = .5f;

    public UiRect viewport = null!;

    /// <summary>
    /// Parent of the list's elements, which must be side by side without gaps. Its left edge must be anchored to that of the viewport.
    /// </summary>
    public UiRect content = null!;

    UiRoot scaler = null!;
    Coroutine? move;

    // Viewport size for which the list was last centred on an element. If null, it is centred in the next frame.
    Vector2? centredSize;
    bool skipNextLateUpdate = true;

    ElementRow Elements => new(viewport, content);

    bool IsAnimating => move is { IsRunning: true };

    float X
    {
        get => content.AnchoredPosition.X;
        set => content.AnchoredPosition = content.AnchoredPosition with { X = value };
    }

    /// <summary>
    /// Scroll position of the list: the index of the element in the centre. For example, 1.5 is halfway between elements 1 and 2. -1 if
    /// there are no elements.
    /// </summary>
    public float FocusPosition => Elements.FocusPosition;

    int NearestIndex => (int)MathF.Round(FocusPosition);

    /// <summary>Updates the list's layout, and centres the nearest element. Call this after adding elements.</summary>
    public void ArrangeElements()
    {
        content.UpdateLayout();
        MoveCurrentToFocus(immediate: true);
    }

    /// <summary>
    /// Scrolls the list by a number of elements. Negative values scroll back. Has no effect while the list is already scrolling.
    /// </summary>
    public void Move(int steps)
    {
        int index = NearestIndex + steps;
        if (!IsAnimating && index >= 0 && index < Elements.Count) Focus(index, immediate: false);
    }

    /// <summary>Scrolls the list to centre the given element.</summary>
    /// <param name="immediate">Whether to skip the scroll animation.</param>
    public void Focus(int index, bool immediate)
    {
        float start = X;
        float target = Elements.GetXToCentre(index);
        move?.Stop();
        if (immediate) ScrollTo(target);
        else Over(ref move, MoveTime, progress => ScrollTo(float.Lerp(start, target, progress)));
    }

    /// <summary>Snaps the nearest element to the centre of the list.</summary>
    /// <param name="immediate">Whether to skip the scroll animation.</param>
    public void MoveCurrentToFocus(bool immediate)
    {
        if (FocusPosition != ElementRow.NoFocusPosition) Focus(NearestIndex, immediate);
    }

    /// <summary>
    /// Updates the focus of all elements, which is 1 in the centre of the list, and 0 at a distance of one element width or more.
    /// </summary>
    public void UpdateFocus()
    {
        float position = FocusPosition;
        for (int i = 0; i < Elements.Count; i++)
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
        SnapToNextElement(positionBeforeDrag, direction: pointer.Delta.X);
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

    // The scroll animation may have been interrupted, so an element must be centred when the list is enabled again.
    protected override void OnDisabled() => centredSize = null;

    // Returns the focus of an element at a distance from the centre of the list, in element widths.
    static float CalculateFocus(float distance)
    {
        float focus = 1 - MathF.Min(distance, 1);
        if (focus > 1 - CentreTolerance) return 1;
        return focus < CentreTolerance ? 0 : focus;
    }

    // Snaps the next element in the drag direction to the centre of the list, if it is close enough.
    void SnapToNextElement(float positionBeforeDrag, float direction)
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
