namespace Mobbi.AtTheVet;

/// <summary>
/// Attach point for the frisbee in a pet owner's hand or a pet's mouth. Accepts the frisbee only while the figure is standing.
/// </summary>
sealed class COIN_FrisbeeHoldPoint : PropHoldPoint
{
    public COIN_Tottle tottle = null!;

    public override bool CanHoldProp(BaseProp prop) =>
        tottle is { IsSitting: false, IsAttached: false, IsLeavingScene: false } && base.CanHoldProp(prop);

    public override bool CanAttach(IAttachable item) =>
        base.CanAttach(item) && item is COIN_FrisbeeBaseProp frisbee && CanHoldProp(frisbee);
}
