namespace Mobbi;

/// <summary>Invisible full-screen background for swipes. A swipe that does not start on another object changes the sub-scene.</summary>
public sealed class SwipeArea : SwipeSurface, IHitTester
{
    protected override void OnEnabled() => Pointers.HitTesters.Add(this);

    void IHitTester.FindHits(Vector2 position, List<PointerHit> into) => into.Add(new(this, default, int.MinValue, 0));

    protected override void OnDisabled() => Pointers.HitTesters.Remove(this);
}
