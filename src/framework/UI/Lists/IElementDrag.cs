namespace Quillmark.UI.Extensions;

/// <summary>Drag operation that started on a list item. Moves the item or scrolls the list.</summary>
interface IElementDrag
{
    /// <summary>Whether an event handler has requested to cancel the drag.</summary>
    bool IsCancelRequested { get; }

    /// <summary>Moves the dragged item or the list with the pointer. Called once per frame.</summary>
    void Follow(PointerEvent pointer);

    /// <summary>Ends the drag at the current position, when the pointer is released.</summary>
    void End();

    /// <summary>Cancels the drag, and reverts its changes where possible.</summary>
    void Cancel();
}
