namespace Quillmark.UI.Extensions;

/// <summary>Forwards the drag of a list item to the scroll view that contains the list, so that the drag scrolls the list.</summary>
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

    /// <summary>Always false. Scrolling cannot be cancelled by a listener.</summary>
    public bool IsCancelRequested => false;

    /// <summary>Scrolls the list with the pointer. Called when the pointer has moved.</summary>
    public void Follow(PointerEvent pointer)
    {
        scrollViewEventData.Position = pointer.Position;
        scrollViewEventData.Delta = pointer.Delta;
        scrollViewEventData.ObjectUnderPointer = pointer.ObjectUnderPointer;
        scrollViewEventData.EnteredObject = pointer.EnteredObject;
        scrollViewEventData.WorldPosition = pointer.WorldPosition;
        scrollView.OnDrag(scrollViewEventData);
    }

    /// <summary>Ends the drag. The list may continue to scroll by inertia.</summary>
    public void End() => scrollView.OnDragEnd(scrollViewEventData);

    /// <summary>Ends the drag. The list stays where it has been scrolled to.</summary>
    public void Cancel() => End();
}
