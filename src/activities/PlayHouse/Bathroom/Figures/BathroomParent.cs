namespace Mobbi.PlayHouse;

/// <summary>A parent in the bathroom. After farting, a parent blushes, whereas the kid laughs.</summary>
sealed class BathroomParent : BathroomCharacter
{
    protected override void FartReaction()
    {
        ExpressionChange(HumanExpression.EmbarrassedRed, 1.5f);
        KeepBusy(1.5f);
    }
}
