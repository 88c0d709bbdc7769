namespace Mobbi.PlayHouse;

/// <summary>Component for a parent in the bathroom. After a fart, a parent blushes, whereas the kid laughs.</summary>
sealed class BathroomParent : BathroomCharacter
{
    protected override void FartReaction()
    {
        ExpressionChange(HumanExpression.EmbarrassedRed, seconds: 1.5f);
        KeepBusy(1.5f);
    }
}
