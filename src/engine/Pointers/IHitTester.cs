namespace Toybox;

/// <summary>Knows things that fingers can touch beside colliders. Add it to <see cref="Pointers.HitTesters"/>.</summary>
public interface IHitTester
{
    /// <summary>Adds all that lies at a place of the screen, in any order.</summary>
    void FindHits(Vector2 position, List<PointerHit> into);
}
