namespace Mobbi.MarketFair;

/// <summary>A whole vegetable: it drops from the sky, and falls apart.</summary>
public sealed class Vegetable_STAT : Component
{
    const float FallTime = 1;
    const float OffscreenMargin = 5;
    const float SpreadDistance = 2.2f;

    public List<Bricks_STAT> pieces = [];

    public VeggieExpression vegExpression = null!;

    /// <summary>As high as its lowest slice falls.</summary>
    public Transform targetPos = null!;

    /// <summary>The depths between which its slices can be reached.⧉2</summary>
    public float upperZLimit = 2.9f;
    public float lowerZLimit = -2.9f;

    /// <summary>Its tune, and what one hears of it at each tap.⧉2</summary>
    public string sting = "";
    public string oneShot = "";

    Coroutine? falling;

    public Vector3 OffscreenPosition => Camera.For(this).TopEdge(Transform.Position, OffscreenMargin);

    public void SetInitialPosition()
    {
        falling?.Stop();
        Transform.Position = OffscreenPosition;
        vegExpression.ClearExpressions();
    }

    /// <param name="x">Where it comes down, so that no two do so in one place.</param>
    public void FallFromSky(float x)
    {
        Sound.PlayIfIdle(SFX.default_item_appear, Transform);
        Transform.Position = Transform.Position with { X = x };
        var start = OffscreenPosition;
        float ground = targetPos.Position.Y;
        Over(ref falling, FallTime,
            progress => Transform.Position = start with { Y = float.Lerp(start.Y, ground, progress * progress) }, () =>
        {
            Sound.PlayIfIdle(SFX.default_brick_drop_01, Transform);
            foreach (var (i, piece) in pieces.Index()) piece.DetachFromParent(i == 0 ? 0 : i % 2 == 0 ? -SpreadDistance : SpreadDistance);
            vegExpression.SetExpression(VeggieExpression.SmilingX);
        });
    }
}
