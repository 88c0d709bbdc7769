namespace Mobbi;

/// <summary>
/// Where somebody is let go. Who is led to a place by the head stands on the floor before it when the finger is there already, and is meant
/// to go in.
/// </summary>
public static class LetGo
{
    /// <summary>Whether a finger is over something, whoever stands before it there.</summary>
    public static bool IsUnder(this Component thing, PointerEvent finger) =>
        Pointers.HitsAt(finger.Position).Any(hit => hit.Object == thing.Object || hit.Object.Transform.IsDescendantOf(thing.Transform));
}
