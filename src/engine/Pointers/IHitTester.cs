namespace Toybox;

/// <summary>Custom hit test for touchable objects without a collider. Add it to <see cref="Pointers.HitTesters"/>.</summary>
public interface IHitTester
{
    /// <summary>Adds all hits at a screen position to a list, in any order.</summary>
    void FindHits(Vector2 position, List<PointerHit> into);
}
