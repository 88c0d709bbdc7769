namespace Quillmark.UI.Extensions;

/// <summary>
/// One item: tells what a finger does to it. Its drags move the list that it lies in, until somebody says with
/// <see cref="IsReorderable"/> that they move the item itself.
/// </summary>
public class ZeltReorderableListElement : Component, IPointerDown, IPointerUp, IDragBegin, IDrag, IDragEnd
{
    public bool isGrabbable = true;

    /// <summary>May go to another list.</summary>
    public bool isTransferable = true;

    /// <summary>Stays where it is let go, also outside of all lists.</summary>
    public bool isDroppableInSpace;

    /// <summary>In seconds.</summary>
    public float longPressDetectionTime = 1, tapDetectionTime = .3f;

    internal bool isValid;

    ZeltReorderableList? _reorderableList;
    UiGroup _canvasGroup = null!;
    Vector2 dragOffset;
    double pointerDownTime;
    Coroutine? longPress;
    ItemDrag? drag;
    UiScrollView? scrollArea;
    PointerEvent? scrollViewEventData;

    public event Action<ZeltReorderableListElement, PointerEvent>? OnTap, OnLongPressBegin, OnLongPressEnd, OnDragBegin, OnDragEnd,
        OnTouchBegin, OnTouchEnd;

    /// <summary>The finger that it follows; others are ignored.</summary>
    public PointerEvent? TouchData { get; private set; }

    public bool IsDragging { get; private set; }

    /// <summary>Counts for one touch.</summary>
    public bool IsReorderable { get; set; }

    public bool IsTransferable
    {
        get => isTransferable;
        set
        {
            isTransferable = value;
            Group.BlocksTouches = value;
        }
    }

    internal UiRect Rect => Object.GetOrAdd<UiRect>();

    UiGroup Group => _canvasGroup ??= Object.GetOrAdd<UiGroup>();

    public void Init(ZeltReorderableList reorderableList)
    {
        _reorderableList = reorderableList;
        _canvasGroup = Object.GetOrAdd<UiGroup>();
    }

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        if (TouchData is { IsDown: true }) return;
        TouchData = finger;
        pointerDownTime = Time.Now;
        After(ref longPress, longPressDetectionTime, () => OnLongPressBegin?.Invoke(this, finger));
        IsReorderable = false;
        dragOffset = Rect.ToLocal(finger.Position) ?? default;
        // Whoever taps a list that glides wants it to stop.
        scrollArea?.OnPointerDown(finger);
        OnTouchBegin?.Invoke(this, finger);
    }

    void IPointerUp.OnPointerUp(PointerEvent finger)
    {
        if (finger != TouchData || IsDragging || finger.IsDragging) return;
        TouchData = null;
        longPress?.Stop();
        double held = Time.Now - pointerDownTime;
        if (held <= tapDetectionTime)
        {
            if (finger.CanClick) OnTap?.Invoke(this, finger);
        }
        else if (held >= longPressDetectionTime) OnLongPressEnd?.Invoke(this, finger);
        OnTouchEnd?.Invoke(this, finger);
    }

    void IDragBegin.OnDragBegin(PointerEvent finger)
    {
        if (finger != TouchData) return;
        IsDragging = true;
        longPress?.Stop();
        if (IsReorderable) Grab(finger);
        else BeginScroll(finger);
        // Whoever heard of the grab may have taken it back.
        if (!IsDragging) return;
        Run(Follow(finger));
        OnDragBegin?.Invoke(this, finger);
    }

    // It follows once a frame, also a finger that rests while the list moves below it.
    void IDrag.OnDrag(PointerEvent finger) { }

    void IDragEnd.OnDragEnd(PointerEvent finger)
    {
        if (finger == TouchData) EndDrag(finger);
    }

    protected override void OnCreated()
    {
        scrollArea = Object.GetAbove<UiScrollView>();
        // Copies are made of an item that a finger drags.
        TouchData = null;
        IsDragging = false;
    }

    IEnumerator<Wait> Follow(PointerEvent finger)
    {
        while (IsDragging && TouchData == finger)
        {
            if (!IsReorderable) Scroll(finger);
            else if (isValid) drag?.Follow(finger);
            else CancelDrag(finger);
            yield return Wait.Frame;
        }
    }

    void Grab(PointerEvent finger)
    {
        // Fingers have to reach the lists below it.
        Group.BlocksTouches = false;
        isValid = true;
        if (_reorderableList is not { IsDraggable: true } list || !isGrabbable) return;
        var grabbed = new ItemDrag(this, list, dragOffset);
        if (!grabbed.Grab()) return;
        drag = grabbed;
        if (!isValid) CancelDrag(finger);
    }

    // Whoever hears of a drag may take it back.
    void CancelDrag(PointerEvent finger)
    {
        if (drag is not { } cancelled) return;
        drag = null;
        try { cancelled.Cancel(); }
        finally { EndDrag(finger); }
    }

    void EndDrag(PointerEvent finger)
    {
        var dropped = drag;
        drag = null;
        TouchData = null;
        IsDragging = false;
        Group.BlocksTouches = true;
        try
        {
            if (scrollViewEventData is { } led) EndScroll(led);
            else dropped?.Drop();
        }
        finally
        {
            OnDragEnd?.Invoke(this, finger);
            OnTouchEnd?.Invoke(this, finger);
        }
    }

    void BeginScroll(PointerEvent finger)
    {
        Group.BlocksTouches = true;
        if (scrollArea is null) return;
        scrollViewEventData = finger.Copy();
        scrollViewEventData.Dragged = scrollArea.Object;
        scrollArea.OnDragBegin(scrollViewEventData);
    }

    void Scroll(PointerEvent finger)
    {
        if (scrollViewEventData is not { } led) return;
        led.Position = finger.Position;
        led.Delta = finger.Delta;
        led.Target = finger.Target;
        led.Entered = finger.Entered;
        led.WorldPosition = finger.WorldPosition;
        scrollArea?.OnDrag(led);
    }

    void EndScroll(PointerEvent led)
    {
        scrollArea?.OnDragEnd(led);
        scrollViewEventData = null;
    }
}
