namespace Quillmark.UI.Extensions;

/// <summary>Empty list item that shows where the dragged item would be dropped.</summary>
/// <param name="draggableArea">Parent of the placeholder while it is not in a list.</param>
sealed class DropPlaceholder(UiRect draggableArea)
{
    public UiRect Rect { get; } = draggableArea.AddChild("Fake");

    /// <summary>Index of the placeholder in its list.</summary>
    public int Index
    {
        get => Rect.Transform.SiblingIndex;
        set => Rect.Transform.SiblingIndex = value;
    }

    public bool IsIn(ZeltReorderableList list) => Rect.Transform.Parent == list.Content.Transform;

    /// <summary>Whether a list has room for the placeholder or already contains it.</summary>
    public bool FitsInto(ZeltReorderableList list)
    {
        int otherItemCount = IsIn(list) ? list.Items.Count - 1 : list.Items.Count;
        return otherItemCount < list.maxItems;
    }

    /// <summary>Appends the placeholder to a list, unless the list already contains it.</summary>
    public void AddTo(ZeltReorderableList list)
    {
        if (!IsIn(list)) Rect.Transform.SetParent(list.Content.Transform, keepWorld: false);
    }

    public void RemoveFromList() => Rect.Transform.SetParent(draggableArea.Transform, keepWorld: false);

    public void Destroy() => Rect.Object.DestroyNow();
}
