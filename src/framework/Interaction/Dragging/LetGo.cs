namespace Mobbi;

/// <summary>
/// Where somebody is let go. Who is led to a place by the head stands on the floor before it when the finger is there already, and is meant
/// to go in.
/// </summary>
public static class LetGo
{
    static readonly List<RayHit> hits = [];

    /// <summary>Whether a finger is over something, whoever stands before it there.</summary>
    public static bool IsUnder(this Component thing, PointerEvent finger)
    {
        Toybox.Physics.RayCastAll(Camera.Of(thing).RayThrough(finger.Position), hits);
        return hits.Exists(hit => hit.Collider.Transform == thing.Transform || hit.Collider.Transform.IsBelow(thing.Transform));
    }
}
