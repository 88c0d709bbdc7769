namespace Toybox;

/// <summary>Tracks which objects a pointer hovers over, and sends enter and exit events.</summary>
static class PointerHover
{
    /// <summary>Updates the object under the pointer and sends enter and exit events. Returns the topmost hit, or null.</summary>
    public static PointerHit? Update(PointerEvent pointer)
    {
        var top = HitTest.FindTopmost(pointer.Position);
        pointer.ObjectUnderPointer = top?.Object;
        if (top is { } hit) pointer.WorldPosition = hit.Point;
        MoveTo(pointer, pointer.ObjectUnderPointer);
        return top;
    }

    /// <summary>Ends hovering: sends exit events to all objects that the pointer has entered.</summary>
    public static void End(PointerEvent pointer) => MoveTo(pointer, target: null);

    // Sends exit events to the objects that the pointer has left, then enter events to those it has entered. Children come before parents.
    static void MoveTo(PointerEvent pointer, SceneObject? target)
    {
        var innermost = pointer.Hovered.Count > 0 ? pointer.Hovered[0] : null;
        bool isUnchanged = target == pointer.EnteredObject && target == innermost;
        if (isUnchanged) return;
        var previous = ComponentLists.Rent();
        foreach (var item in pointer.Hovered) previous.Add(item.Transform);
        SetHovered(pointer, target);
        int sharedCount = CountHovered(pointer, previous);
        SendExits(pointer, previous);
        ComponentLists.Return(previous);
        SendEnters(pointer, sharedCount);
    }

    static void SetHovered(PointerEvent pointer, SceneObject? target)
    {
        pointer.Hovered.Clear();
        for (var ancestor = target?.Transform; ancestor is not null; ancestor = ancestor.Parent) pointer.Hovered.Add(ancestor.Object);
        pointer.EnteredObject = target;
    }

    static int CountHovered(PointerEvent pointer, List<Component> items)
    {
        int count = 0;
        foreach (var item in items)
            if (pointer.Hovered.Contains(item.Object)) count++;
        return count;
    }

    static void SendExits(PointerEvent pointer, List<Component> previous)
    {
        foreach (var item in previous)
        {
            bool hasLeft = !pointer.Hovered.Contains(item.Object);
            if (hasLeft)
                PointerListeners.Send<IPointerExit>(item.Object, pointer, static (listener, pointer) => listener.OnPointerExit(pointer));
        }
    }

    // Sends enter events to the hovered objects, except for the given number of common ancestors of the old and new target. They are at the
    // end of the list, and have already received an enter event.
    static void SendEnters(PointerEvent pointer, int sharedCount)
    {
        var hovered = pointer.Hovered;
        int enteredCount = hovered.Count - sharedCount;
        // An event handler can end the touch, which clears the list.
        for (int i = 0; i < enteredCount && i < hovered.Count; i++)
            PointerListeners.Send<IPointerEnter>(hovered[i], pointer, static (listener, pointer) => listener.OnPointerEnter(pointer));
    }
}
