namespace Mobbi.MarketFair;

/// <summary>Animates the face of a growing vegetable, with an expression for each growth stage and short reactions to taps.</summary>
sealed class VegetableFace(LEGCGrowable veggie)
{
    /// <summary>Duration of the facial expression after a tap, in seconds.</summary>
    const float TapFaceDuration = .5f;

    /// <summary>Duration of a temporary facial expression after growing or when prompting the player, in seconds.</summary>
    const float StageFaceDuration = 2;

    /// <summary>Probability that the vegetable smiles after a tap instead of looking surprised, from 0 to 1.</summary>
    const float SmileChance = .65f;

    Coroutine? faceAnimation;

    VeggieExpression Expression => veggie.expression;

    public void StopAnimation() => faceAnimation?.Stop();

    public void LookSurprised() =>
        Expression.PushExpression(VeggieExpression.Surprised, StageFaceDuration, overwriteAllPrevious: false);

    /// <summary>Makes the vegetable briefly smile or look surprised.</summary>
    /// <param name="stageExpression">Expression of the current growth stage, which is restored afterwards.</param>
    public void ReactToTap(Vector3 stageExpression)
    {
        var reaction = GameRandom.Happens(SmileChance) ? VeggieExpression.Smiling : VeggieExpression.Surprised;
        Expression.PushExpression(reaction, TapFaceDuration, overwriteAllPrevious: false);
        veggie.After(ref faceAnimation, TapFaceDuration, () => Show(stageExpression));
    }

    /// <summary>
    /// Shows the expression of a growth stage. When laughing, the vegetable keeps its eyes closed for the first two seconds.
    /// </summary>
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
