namespace Mobbi.PlayHouse;

/// <summary>Parent in the bathroom. Blushes after a fart, whereas the kid laughs.</summary>
sealed class BathroomParent : BathroomCharacter
{
    protected override void FartReaction()
    {
        ExpressionChange(HumanExpression.EmbarrassedRed, seconds: 1.5f);
        KeepBusy(1.5f);
    }
}
