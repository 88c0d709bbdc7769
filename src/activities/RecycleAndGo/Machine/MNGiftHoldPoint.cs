namespace Mobbi.RecycleAndGo;

/// <summary>Attach point in a child's hands for one type of gift. Its position depends on the shape of the gift.</summary>
public sealed class MNGiftHoldPoint : PropHoldPoint
{
    public MNRecicledGift.GiftType type;
}
