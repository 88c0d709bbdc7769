namespace Mobbi.MarketFair;

/// <summary>Vegetable to weigh, with a face and its own music. Jumps back if the player takes it off the scale.</summary>
public sealed class WATW_VeggieBrick : WATW_KiroBrick
{
    /// <summary>Duration of a temporary facial expression, in seconds.</summary>
    const float ExpressionSeconds = 1;

    public VeggieExpression expression = null!;

    /// <summary>Name of the musical sting that plays when the vegetable is balanced.</summary>
    public string celebrationSound = "";

    /// <summary>Name of the sound that plays when the vegetable is tapped.</summary>
    public string tapSound = "";

    Coroutine? expressionChange;

    public WATW_VeggieBrick() => returnToOrigin = true;

    /// <summary>Briefly shows a random facial expression.</summary>
    public void RandomExpression() => Show(GameRandom.NextValue switch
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

    public void PlayVeggieCelebrationMusic() => Sound.Play(celebrationSound, Transform);

    // Has no effect, because the vegetable jumps back to the scale instead of falling.
    public override void Drop()
    {
        if (IsAttached) RemoveRigidBody();
    }

    protected override void HandleTap()
    {
        Controller.ResetTimeout();
        RandomExpression();
        Sound.Play(tapSound, Transform);
    }

    void Show(Vector3 face)
    {
        expression.PushExpression(face, ExpressionSeconds, overwriteAllPrevious: false);
        After(ref expressionChange, ExpressionSeconds, () => expression.SetExpression(VeggieExpression.BrickDefault));
    }
}
