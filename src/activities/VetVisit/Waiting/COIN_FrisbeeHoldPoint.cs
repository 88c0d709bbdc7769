namespace Mobbi.AtTheVet;

/// <summary>A hand or a mouth that takes the disc while its figure stands.</summary>
sealed class COIN_FrisbeeHoldPoint : PropHoldPoint
{
    public COIN_Tottle tottle = null!;

    public override bool CanHoldProp(BaseProp prop) =>
        tottle is { IsSitting: false, IsAttached: false, IsLeavingScene: false } && base.CanHoldProp(prop);
    public override bool CanAttach(IAttachable item) =>
        base.CanAttach(item) && item is COIN_FrisbeeBaseProp frisbee && CanHoldProp(frisbee);
}
