namespace Mobbi;

/// <summary>
/// Hit test for dropping a character on a place. It uses the position of the pointer, since the dragged character hangs below the pointer.
/// </summary>
public static class LetGo
{
    /// <summary>Whether a pointer is over the component's object or one of its descendants, even if other objects are in front.</summary>
    public static bool IsUnder(this Component target, PointerEvent pointer) =>
        Pointers.FindHits(pointer.Position).Any(hit => hit.Object == target.Object
        || hit.Object.Transform.IsDescendantOf(target.Transform));
}
