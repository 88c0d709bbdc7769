namespace Quillmark.UI.Extensions;

/// <summary>Drag operation that scrolls the list, by forwarding the drag of a list item to the scroll view around it.</summary>
sealed class ListScrollDrag : IElementDrag
{
    readonly UiScrollView scrollView;

    // Copy of the pointer event, in which the scroll view is the dragged object.
    readonly PointerEvent scrollViewEventData;

    /// <summary>Starts scrolling the list with a pointer.</summary>
    public ListScrollDrag(UiScrollView scrollView, PointerEvent pointer)
    {
        this.scrollView = scrollView;
        scrollViewEventData = pointer.Copy();
        scrollViewEventData.Dragged = scrollView.Object;
        scrollView.OnDragBegin(scrollViewEventData);
    }

    /// <summary>Always false: event handlers cannot cancel scrolling.</summary>
    public bool IsCancelRequested => false;

    /// <summary>Scrolls the list with the pointer.</summary>
    public void Follow(PointerEvent pointer)
    {
        scrollViewEventData.Position = pointer.Position;
        scrollViewEventData.Delta = pointer.Delta;
        scrollViewEventData.ObjectUnderPointer = pointer.ObjectUnderPointer;
        scrollViewEventData.EnteredObject = pointer.EnteredObject;
        scrollViewEventData.WorldPosition = pointer.WorldPosition;
        scrollView.OnDrag(scrollViewEventData);
    }

    /// <summary>Ends the drag. The list may keep scrolling by inertia.</summary>
    public void End() => scrollView.OnDragEnd(scrollViewEventData);

    /// <summary>Ends the drag without scrolling back.</summary>
    public void Cancel() => End();
}
