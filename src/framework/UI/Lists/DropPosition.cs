namespace Quillmark.UI.Extensions;

/// <summary>Finds the list and the index at which a dragged item would be dropped.</summary>
static class DropPosition
{
    /// <summary>Returns the topmost list at a screen position in pixels, or null if there is none.</summary>
    public static ZeltReorderableList? FindListAt(Vector2 pointerPosition)
    {
        foreach (var hit in Pointers.FindHits(pointerPosition))
            if (hit.Object.Get<ZeltReorderableList>() is { } list) return list;
        return null;
    }

    /// <summary>Returns the index of the list item nearest to a screen position in pixels.</summary>
    public static int FindNearestIndex(ZeltReorderableList list, Vector2 pointerPosition)
    {
        if (list.Content.PixelToWorld(pointerPosition) is not { } point) return 0;
        var axes = GetLayoutAxes(list.ContentLayout);
        int nearestIndex = 0;
        float minDistance = float.MaxValue;
        for (int i = 0; i < list.Items.Count; i++)
        {
            var offset = list.Items[i].Position - point;
            float distance = Vector2.Dot(Vector2.Abs(new(offset.X, offset.Y)), axes);
            if (distance >= minDistance) continue;
            nearestIndex = i;
            minDistance = distance;
        }
        return nearestIndex;
    }

    // Returns the axes along which a layout arranges its items. Only distances along these axes are compared.
    static Vector2 GetLayoutAxes(UiLayout layout) => layout switch
    {
        UiColumn => new(0, 1),
        UiRow => new(1, 0),
        UiGrid => Vector2.One,
        _ => Vector2.Zero,
    };
}
