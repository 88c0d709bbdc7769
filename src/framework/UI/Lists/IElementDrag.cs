namespace Quillmark.UI.Extensions;

/// <summary>Drag operation that has started on a list item, and moves either the item or the whole list.</summary>
interface IElementDrag
{
    /// <summary>Whether a listener has requested that the drag is cancelled.</summary>
    bool IsCancelRequested { get; }

    /// <summary>Updates the drag for the pointer's current position. Called once per frame.</summary>
    void Follow(PointerEvent pointer);

    /// <summary>Ends the drag at the current position. Called when the pointer is released.</summary>
    void End();

    /// <summary>Cancels the drag, and undoes its changes where possible.</summary>
    void Cancel();
}
