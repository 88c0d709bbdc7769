namespace Mobbi;

/// <summary>Invisible full-screen background that receives swipes between sub-scenes, unless they start on another object.</summary>
public sealed class SwipeArea : SwipeSurface, IHitTester
{
    protected override void OnEnabled() => Pointers.HitTesters.Add(this);

    void IHitTester.FindHits(Vector2 position, List<PointerHit> into) => into.Add(new(this, default, int.MinValue, 0));

    protected override void OnDisabled() => Pointers.HitTesters.Remove(this);
}
