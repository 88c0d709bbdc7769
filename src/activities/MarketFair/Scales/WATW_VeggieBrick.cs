namespace Mobbi.MarketFair;

/// <summary>The vegetable on the scale. It has a face and a tune, and hops back when it is taken off.</summary>
public sealed class WATW_VeggieBrick : WATW_KiroBrick
{
    const float ExpressionSeconds = 1;

    public VeggieExpression expression = null!;

    /// <summary>Its tune, and what one hears of it at each tap.⧉2</summary>
    public string sting = "";
    public string oneShot = "";

    Coroutine? expressionChange;

    public WATW_VeggieBrick() => returnToOrigin = true;

    public void RandomExpression() => Show(Chance.Value switch
    {
        < .16f => VeggieExpression.SurprisedX,
        < .32f => VeggieExpression.Surprised,
        < .64f => VeggieExpression.SmilingX,
        < .7f => VeggieExpression.Smiling,
        < .86f => VeggieExpression.LaughingX,
        _ => VeggieExpression.Laughing,
    });

    public void SurprisedExpression(bool closedEyes) => Show(closedEyes ? VeggieExpression.SurprisedX : VeggieExpression.Surprised);

    public void SmilingExpression(bool closedEyes) => Show(closedEyes ? VeggieExpression.SmilingX : VeggieExpression.Smiling);

    public void PlayVeggieCelebrationMusic() => Sound.Play(sting, Transform);

    // It hangs in the air until it is back.
    public override void Drop()
    {
        if (IsAttached) RemoveRigidBody();
    }

    protected override void HandleTap()
    {
        Game.ResetTimeout();
        RandomExpression();
        Sound.Play(oneShot, Transform);
    }

    void Show(Vector3 face)
    {
        expression.PushExpression(face, ExpressionSeconds, false);
        After(ref expressionChange, ExpressionSeconds, () => expression.SetExpression(VeggieExpression.BrickDefault));
    }
}
