namespace Quillmark.UI.Extensions;

/// <summary>Forwards the drag of a list item to the scroll view that contains the item, so that the drag scrolls the list.</summary>
sealed class ScrollForwarding
{
    readonly UiScrollView scrollView;

    // The scroll view gets its own copy of the event, in which it is the dragged object.
    readonly PointerEvent forwardedEvent;

    /// <summary>Starts to scroll.</summary>
    public ScrollForwarding(UiScrollView scrollView, PointerEvent pointer)
    {
        this.scrollView = scrollView;
        forwardedEvent = pointer.Copy();
        forwardedEvent.Dragged = scrollView.Object;
        scrollView.OnDragBegin(forwardedEvent);
    }

    /// <summary>Scrolls the list along with the pointer.</summary>
    public void Follow(PointerEvent pointer)
    {
        forwardedEvent.Position = pointer.Position;
        forwardedEvent.Delta = pointer.Delta;
        forwardedEvent.ObjectUnderPointer = pointer.ObjectUnderPointer;
        forwardedEvent.EnteredObject = pointer.EnteredObject;
        forwardedEvent.WorldPosition = pointer.WorldPosition;
        scrollView.OnDrag(forwardedEvent);
    }

    /// <summary>Ends the drag, after which the list may continue to scroll.</summary>
    public void End() => scrollView.OnDragEnd(forwardedEvent);
}
