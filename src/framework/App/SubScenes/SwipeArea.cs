namespace Mobbi;

/// <summary>Invisible background of the whole screen. Swipes that start on no other object change the sub-scene.</summary>
public sealed class SwipeArea : SwipeSurface, IHitTester
{
    void IHitTester.FindHits(Vector2 position, List<PointerHit> into) => into.Add(new(this, default, int.MinValue, 0));

    protected override void OnEnabled() => Pointers.HitTesters.Add(this);

    protected override void OnDisabled() => Pointers.HitTesters.Remove(this);
}
