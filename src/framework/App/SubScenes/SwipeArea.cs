namespace Mobbi;

/// <summary>Lies behind everything: a finger that means nothing else moves the view.</summary>
public sealed class SwipeArea : SwipeSurface, IHitTester
{
    void IHitTester.FindHits(Vector2 position, List<PointerHit> into) => into.Add(new(this, default, int.MinValue, 0));

    protected override void OnEnabled() => Pointers.HitTesters.Add(this);

    protected override void OnDisabled() => Pointers.HitTesters.Remove(this);
}
