namespace Quillmark.UI.Extensions;

/// <summary>Forwards the drag of a list item to the scroll view that contains the list, so that the drag scrolls the list.</summary>
sealed class ScrollForwarding
{
    readonly UiScrollView scrollView;

    // Copy of the pointer event, in which the scroll view is the dragged object.
    readonly PointerEvent forwardedEvent;

    /// <summary>Starts scrolling the list with a pointer.</summary>
    public ScrollForwarding(UiScrollView scrollView, PointerEvent pointer)
    {
        this.scrollView = scrollView;
        forwardedEvent = pointer.Copy();
        forwardedEvent.Dragged = scrollView.Object;
        scrollView.OnDragBegin(forwardedEvent);
    }

    /// <summary>Scrolls the list with the pointer. Called when the pointer has moved.</summary>
    public void Follow(PointerEvent pointer)
    {
        forwardedEvent.Position = pointer.Position;
        forwardedEvent.Delta = pointer.Delta;
        forwardedEvent.ObjectUnderPointer = pointer.ObjectUnderPointer;
        forwardedEvent.EnteredObject = pointer.EnteredObject;
        forwardedEvent.WorldPosition = pointer.WorldPosition;
        scrollView.OnDrag(forwardedEvent);
    }

    /// <summary>Ends the drag. The list may continue to scroll by inertia.</summary>
    public void End() => scrollView.OnDragEnd(forwardedEvent);
}
