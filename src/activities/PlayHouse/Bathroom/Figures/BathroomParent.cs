namespace Mobbi.PlayHouse;

/// <summary>Mom or dad in the bathroom, who blushes where the kid laughs.</summary>
sealed class BathroomParent : BathroomCharacter
{
    protected override void FartReaction()
    {
        ExpressionChange(HumanExpression.EmbarrassedRed, 1.5f);
        KeepBusy(1.5f);
    }
}
