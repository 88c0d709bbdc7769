namespace Quillmark.AnnouncementsUI;

/// <summary>A row of equal cards that is dragged sideways and comes to rest with one of them in the middle.</summary>
public sealed class ScrollableList : Component, IDrag, IDragEnd
{
    // Seconds in which a card comes to the middle.
    const float MoveTime = .1f;

    // Cards: what is less far off is there.
    const float Hair = .001f;

    public UiRect viewport = null!;

    /// <summary>Holds the cards without gaps. Its left edge is anchored at that of the viewport.</summary>
    public UiRect content = null!;

    UiRoot scaler = null!;
    Vector2 lastSize;
    Coroutine? move;
    bool isDirty;
    bool skipNextLateUpdate = true;

    int Count => content.Transform.Children.Count;

    bool IsAnimating => move is { IsRunning: true };

    float CardWidth => Count > 0 ? content.Transform.Children[0].Object.Require<UiRect>().Width : 0;

    float X
    {
        get => content.AnchoredPosition.X;
        set => content.AnchoredPosition = content.AnchoredPosition with { X = value };
    }

    /// <summary>Which card is in the middle, also between two; -1 for none.</summary>
    public float FocusPosition =>
        CardWidth is > 0 and var width ? Math.Clamp((viewport.Width / 2 - X - width / 2) / width, 0, Count - 1) : -1;

    public void Move(int steps)
    {
        int index = (int)MathF.Round(FocusPosition) + steps;
        if (!IsAnimating && index >= 0 && index < Count) Focus(index, immediate: false);
    }

    public void Focus(int index, bool immediate)
    {
        float start = X;
        float target = viewport.Width / 2 - (index + .5f) * CardWidth;
        move?.Stop();
        if (immediate) MoveTo(target);
        else Over(ref move, MoveTime, progress => MoveTo(float.Lerp(start, target, progress)));
    }

    public void MoveCurrentToFocus(bool immediate)
    {
        if (FocusPosition >= 0) Focus((int)MathF.Round(FocusPosition), immediate);
    }

    public void UpdateFocus()
    {
        float position = FocusPosition;
        for (int i = 0; i < Count; i++)
        {
            float focus = 1 - MathF.Min(MathF.Abs(i - position), 1);
            focus = focus > 1 - Hair ? 1 : focus < Hair ? 0 : focus;
            content.Transform.Children[i].Object.Get<IScrollableListElement>()?.FocusUpdate(focus);
        }
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsAnimating || pointer.Delta.X == 0) return;
        float before = FocusPosition;
        X += pointer.Delta.X / scaler.ScaleFactor;
        UpdateFocus();
        float next = pointer.Delta.X > 0 ? MathF.Floor(before) : MathF.Ceiling(before);
        if (MathF.Abs(next - before) is > Hair and < .5f) Focus((int)next, immediate: false);
    }

    public void OnDragEnd(PointerEvent pointer) => MoveCurrentToFocus(immediate: false);

    protected override void OnStarted()
    {
        scaler = viewport.RequireAbove<UiRoot>();
        isDirty = true;
    }

    protected override void OnLateUpdate()
    {
        if (viewport.Area.Size != lastSize) isDirty = true;
        lastSize = viewport.Area.Size;
        if (skipNextLateUpdate) skipNextLateUpdate = false;
        else if (isDirty)
        {
            isDirty = false;
            MoveCurrentToFocus(immediate: true);
        }
    }

    // A list that is switched off while it moves would else stay between two cards.
    protected override void OnDisabled() => isDirty = true;

    void MoveTo(float x)
    {
        X = x;
        UpdateFocus();
    }
}
