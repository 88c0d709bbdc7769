namespace Mobbi.PlayHouse;

/// <summary>Component for a parent in the bathroom. Parents blush after a fart, whereas the kid laughs.</summary>
sealed class BathroomParent : BathroomCharacter
{
    protected override void FartReaction()
    {
        ExpressionChange(HumanExpression.EmbarrassedRed, 1.5f);
        KeepBusy(1.5f);
    }
}
