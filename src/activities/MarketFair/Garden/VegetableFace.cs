namespace Mobbi.MarketFair;

/// <summary>Facial expressions of a growing vegetable: one for each growth stage, and short reactions to taps.</summary>
sealed class VegetableFace(LEGCGrowable veggie)
{
    /// <summary>Time for which the vegetable shows a facial expression after a tap, in seconds.</summary>
    const float TapFaceDuration = .5f;

    /// <summary>Time for which the vegetable shows a facial expression after each growth stage, in seconds.</summary>
    const float StageFaceDuration = 2;

    /// <summary>Probability that the vegetable smiles after a tap. Otherwise, it looks surprised.</summary>
    const float SmileChance = .65f;

    Coroutine? faceAnimation;

    VeggieExpression Expression => veggie.expression;

    public void StopAnimation() => faceAnimation?.Stop();

    public void LookSurprised() =>
        Expression.PushExpression(VeggieExpression.Surprised, StageFaceDuration, overwriteAllPrevious: false);

    /// <summary>Makes the vegetable smile or look surprised for a moment.</summary>
    /// <param name="stageExpression">Expression of the current growth stage, which is restored afterwards.</param>
    public void ReactToTap(Vector3 stageExpression)
    {
        var reaction = GameRandom.Happens(SmileChance) ? VeggieExpression.Smiling : VeggieExpression.Surprised;
        Expression.PushExpression(reaction, TapFaceDuration, overwriteAllPrevious: false);
        veggie.After(ref faceAnimation, TapFaceDuration, () => Show(stageExpression));
    }

    /// <summary>Shows the expression of a growth stage. A laughing vegetable first closes its eyes for a moment.</summary>
    public void Show(Vector3 stageExpression)
    {
        faceAnimation?.Stop();
        if (stageExpression != VeggieExpression.Laughing)
        {
            Expression.SetExpression(stageExpression);
            return;
        }
        Expression.PushExpression(VeggieExpression.LaughingX, StageFaceDuration, overwriteAllPrevious: false);
        veggie.After(ref faceAnimation, StageFaceDuration, () => Expression.SetExpression(stageExpression));
    }
}
