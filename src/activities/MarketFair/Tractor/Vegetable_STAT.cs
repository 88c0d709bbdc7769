namespace Mobbi.MarketFair;

/// <summary>Vegetable that falls from the sky and breaks into slices, which the player loads onto the trailers.</summary>
public sealed class Vegetable_STAT : Component
{
    /// <summary>Height above the screen where the fall starts, in units.</summary>
    const float OffscreenMargin = 5;

    /// <summary>Horizontal speed of the slices when the vegetable breaks apart, in units per second.</summary>
    const float SpreadSpeed = 2.2f;

    public List<Bricks_STAT> pieces = [];

    public VeggieExpression vegExpression = null!;

    /// <summary>Marker for the height where the vegetable lands.</summary>
    public Transform targetPos = null!;

    /// <summary>Maximum Z coordinate within the player's reach.</summary>
    public float upperZLimit = 2.9f;

    /// <summary>Minimum Z coordinate within the player's reach.</summary>
    public float lowerZLimit = -2.9f;

    /// <summary>Name of the vegetable's musical sting. One vegetable's sting plays when all have been rebuilt correctly.</summary>
    public string stingSound = "";

    /// <summary>Name of the sound that plays when a slice of the vegetable is tapped.</summary>
    public string tapSound = "";

    readonly VerticalFall fall;

    public Vegetable_STAT() => fall = new(this);

    /// <summary>Position above the screen where the fall starts.</summary>
    public Vector3 OffscreenPosition => Camera.GetCameraOf(this).GetTopEdge(Transform.Position, OffscreenMargin);

    /// <summary>Returns the vegetable to its initial position above the screen.</summary>
    public void SetInitialPosition()
    {
        fall.Stop();
        Transform.Position = OffscreenPosition;
        vegExpression.ClearExpressions();
    }

    /// <summary>Drops the vegetable from above the screen. It breaks into slices on landing.</summary>
    /// <param name="x">X coordinate where the vegetable lands.</param>
    public void FallFromSky(float x)
    {
        Sound.PlayIfIdle(SFX.default_item_appear, Transform);
        Transform.Position = Transform.Position with { X = x };
        fall.Start(OffscreenPosition, ground: targetPos.Position.Y, BreakApart);
    }

    /// <summary>Makes the vegetable look surprised and then laugh. Called when all vegetables have been rebuilt correctly.</summary>
    public void Rejoice()
    {
        const float ExpressionSeconds = .6f;
        ReadOnlySpan<Vector3> expressions =
            [VeggieExpression.Laughing, VeggieExpression.LaughingX, VeggieExpression.Surprised, VeggieExpression.SurprisedX];
        foreach (var expression in expressions)
            vegExpression.PushExpression(expression, ExpressionSeconds, overwriteAllPrevious: false);
    }

    /// <summary>Breaks the vegetable into slices. The bottom slice stays in place, and the others fly off to alternate sides.</summary>
    void BreakApart()
    {
        Sound.PlayIfIdle(SFX.default_brick_drop_01, Transform);
        pieces[0].DetachFromParent(0);
        for (int i = 1; i < pieces.Count; i++) pieces[i].DetachFromParent(i % 2 == 0 ? -SpreadSpeed : SpreadSpeed);
        vegExpression.SetExpression(VeggieExpression.SmilingX);
    }
}
