namespace Mobbi;

/// <summary>
/// Hit test for dropping a character on a target. Tests the pointer's position, because the dragged character hangs below it.
/// </summary>
public static class PointerHitTest
{
    /// <summary>Whether the pointer is over the component's object or one of its descendants, even if other objects are in front.</summary>
    public static bool IsUnderPointer(this Component target, PointerEvent pointer) => Pointers.FindHits(pointer.Position)
        .Any(hit => hit.Object == target.Object || hit.Object.Transform.IsDescendantOf(target.Transform));
}
