namespace Mobbi.MarketFair;

/// <summary>Component for a vegetable that falls from the sky and breaks into slices, which the player loads onto the trailers.</summary>
public sealed class Vegetable_STAT : Component
{
    /// <summary>Height above the view at which the vegetable starts to fall, in units.</summary>
    const float OffscreenMargin = 5;

    /// <summary>Horizontal velocity at which the vegetable's slices fly apart, in units per second.</summary>
    const float SpreadSpeed = 2.2f;

    public List<Bricks_STAT> pieces = [];

    public VeggieExpression vegExpression = null!;

    /// <summary>Marker for the height at which the vegetable's lowest slice lands.</summary>
    public Transform targetPos = null!;

    /// <summary>Maximum z coordinate at which the player can reach a slice.</summary>
    public float upperZLimit = 2.9f;

    /// <summary>Minimum z coordinate at which the player can reach a slice.</summary>
    public float lowerZLimit = -2.9f;

    /// <summary>Name of the short musical sting that plays for this vegetable.</summary>
    public string stingSound = "";

    /// <summary>Name of the sound that plays when the vegetable is tapped.</summary>
    public string tapSound = "";

    readonly VerticalFall fall;

    public Vegetable_STAT() => fall = new(this);

    /// <summary>Position above the view at which the vegetable starts to fall.</summary>
    public Vector3 OffscreenPosition => Camera.GetCameraOf(this).GetTopEdge(Transform.Position, OffscreenMargin);

    /// <summary>Moves the whole vegetable back above the view.</summary>
    public void SetInitialPosition()
    {
        fall.Stop();
        Transform.Position = OffscreenPosition;
        vegExpression.ClearExpressions();
    }

    /// <summary>Drops the vegetable from above the view. It breaks into slices when it lands.</summary>
    /// <param name="x">X coordinate at which the vegetable lands.</param>
    public void FallFromSky(float x)
    {
        Sound.PlayIfIdle(SFX.default_item_appear, Transform);
        Transform.Position = Transform.Position with { X = x };
        fall.Start(OffscreenPosition, ground: targetPos.Position.Y, BreakApart);
    }

    /// <summary>Makes the vegetable laugh and look surprised in turn. Called when all vegetables have been rebuilt correctly.</summary>
    public void Rejoice()
    {
        const float ExpressionSeconds = .6f;
        ReadOnlySpan<Vector3> expressions =
            [VeggieExpression.Laughing, VeggieExpression.LaughingX, VeggieExpression.Surprised, VeggieExpression.SurprisedX];
        foreach (var expression in expressions)
            vegExpression.PushExpression(expression, ExpressionSeconds, overwriteAllPrevious: false);
    }

    /// <summary>
    /// Breaks the vegetable into its slices. The lowest slice stays in place, and the others fly alternately to the right and to the left.
    /// </summary>
    void BreakApart()
    {
        Sound.PlayIfIdle(SFX.default_brick_drop_01, Transform);
        pieces[0].DetachFromParent(0);
        for (int i = 1; i < pieces.Count; i++) pieces[i].DetachFromParent(i % 2 == 0 ? -SpreadSpeed : SpreadSpeed);
        vegExpression.SetExpression(VeggieExpression.SmilingX);
    }
}
