using Mobbi;

namespace Quillmark.UI.Extensions;

/// <summary>
/// Item of a <see cref="ZeltReorderableList"/>. Dragging it scrolls the list, unless <see cref="IsReorderable"/> was set before, for
/// instance after a long press. It then moves the item.
/// </summary>
public class ZeltReorderableListElement : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDrag, IDragEnd
{
    public bool isGrabbable = true;

    /// <summary>Whether the list item can be moved to another list.</summary>
    public bool isTransferable = true;

    /// <summary>Whether the list item can be dropped outside all lists.</summary>
    public bool isDroppableInSpace;

    /// <summary>Minimum duration of a long press on the list item, in seconds.</summary>
    public float longPressDetectionTime = 1;

    /// <summary>Maximum duration of a tap on the list item, in seconds.</summary>
    public float tapDetectionTime = .3f;

    /// <summary>Whether the current drag may continue. Set to false to cancel it.</summary>
    internal bool isValid;

    ZeltReorderableList? _reorderableList;
    UiGroup? _canvasGroup;
    Vector2 dragOffset;
    double pointerDownTime;
    Coroutine? longPress;
    UiScrollView? scrollArea;

    // Current drag of the list item or of the whole list. Null if the drag moves neither.
    IElementDrag? activeDrag;

    public event Action<ZeltReorderableListElement, PointerEvent>? OnTap;

    public event Action<ZeltReorderableListElement, PointerEvent>? OnLongPressBegin;

    public event Action<ZeltReorderableListElement, PointerEvent>? OnLongPressEnd;

    public event Action<ZeltReorderableListElement, PointerEvent>? OnDragBegin;

    public event Action<ZeltReorderableListElement, PointerEvent>? OnDragEnd;

    public event Action<ZeltReorderableListElement, PointerEvent>? OnTouchBegin;

    public event Action<ZeltReorderableListElement, PointerEvent>? OnTouchEnd;

    /// <summary>Pointer that is touching the list item, or null. Further pointers are ignored.</summary>
    public PointerEvent? TouchData { get; private set; }

    public bool IsDragging { get; private set; }

    /// <summary>Whether dragging moves the list item instead of scrolling the list. Reset to false at the start of each touch.</summary>
    public bool IsReorderable { get; set; }

    public bool IsTransferable
    {
        get => isTransferable;
        set
        {
            isTransferable = value;
            CanvasGroup.BlocksTouches = value;
        }
    }

    internal UiRect Rect => Object.GetOrAdd<UiRect>();

    UiGroup CanvasGroup => _canvasGroup ??= Object.GetOrAdd<UiGroup>();

    protected override void OnCreated()
    {
        scrollArea = Object.GetInParents<UiScrollView>();
        // This component may be a copy of a dragged item, which is not being dragged itself.
        TouchData = null;
        IsDragging = false;
    }

    public void Init(ZeltReorderableList reorderableList)
    {
        _reorderableList = reorderableList;
        _canvasGroup = Object.GetOrAdd<UiGroup>();
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (TouchData is { IsDown: true }) return;
        TouchData = pointer;
        pointerDownTime = Time.Now;
        After(ref longPress, longPressDetectionTime, () => OnLongPressBegin?.Invoke(this, pointer));
        IsReorderable = false;
        dragOffset = Rect.PixelToLocal(pointer.Position) ?? default;
        // A touch stops the list if it is still scrolling.
        scrollArea?.OnPointerDown(pointer);
        OnTouchBegin?.Invoke(this, pointer);
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer != TouchData || IsDragging || pointer.IsDragging) return;
        TouchData = null;
        longPress?.Stop();
        ReportPress(pointer, duration: Time.Now - pointerDownTime);
        OnTouchEnd?.Invoke(this, pointer);
    }

    // Reports the end of a tap or a long press. A press of medium duration is neither.
    void ReportPress(PointerEvent pointer, double duration)
    {
        if (duration <= tapDetectionTime)
        {
            if (pointer.CanClick) OnTap?.Invoke(this, pointer);
        }
        else if (duration >= longPressDetectionTime) OnLongPressEnd?.Invoke(this, pointer);
    }

    // A tap whose finger slips also scrolls the list a little. All other taps have been reported when the pointer was released.
    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (IsDragging && pointer == TouchData) ReportPress(pointer, duration: Time.Now - pointerDownTime);
    }

    void IDragBegin.OnDragBegin(PointerEvent pointer)
    {
        if (pointer != TouchData) return;
        IsDragging = true;
        longPress?.Stop();
        // The dragged item must not block touches. Otherwise, the lists behind it would not be found.
        CanvasGroup.BlocksTouches = !IsReorderable;
        activeDrag = IsReorderable ? BeginItemDrag() : BeginListScroll(pointer);
        if (activeDrag is { IsCancelRequested: true })
        {
            CancelDrag(pointer);
            return;
        }
        RunCoroutine(Follow(pointer));
        OnDragBegin?.Invoke(this, pointer);
    }

    ItemDrag? BeginItemDrag()
    {
        isValid = true;
        if (_reorderableList is not { IsDraggable: true } list || !isGrabbable) return null;
        return ItemDrag.TryBegin(this, list, dragOffset);
    }

    ListScrollDrag? BeginListScroll(PointerEvent pointer) => scrollArea is null ? null : new(scrollArea, pointer);

    IEnumerator<Wait> Follow(PointerEvent pointer)
    {
        while (IsDragging && TouchData == pointer)
        {
            if (activeDrag is { IsCancelRequested: true }) CancelDrag(pointer);
            else activeDrag?.Follow(pointer);
            yield return Wait.NextFrame;
        }
    }

    // The drag is updated once per frame instead, since the list can scroll while the pointer rests.
    void IDrag.OnDrag(PointerEvent pointer) { }

    void IDragEnd.OnDragEnd(PointerEvent pointer)
    {
        if (pointer == TouchData) EndDrag(pointer);
    }

    void CancelDrag(PointerEvent pointer)
    {
        var cancelledDrag = activeDrag;
        activeDrag = null;
        try { cancelledDrag?.Cancel(); }
        finally { EndDrag(pointer); }
    }

    void EndDrag(PointerEvent pointer)
    {
        var endedDrag = activeDrag;
        activeDrag = null;
        TouchData = null;
        IsDragging = false;
        CanvasGroup.BlocksTouches = true;
        try { endedDrag?.End(); }
        finally
        {
            OnDragEnd?.Invoke(this, pointer);
            OnTouchEnd?.Invoke(this, pointer);
        }
    }
}
