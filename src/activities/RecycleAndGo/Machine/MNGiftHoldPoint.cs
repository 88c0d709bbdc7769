namespace Mobbi.RecycleAndGo;

/// <summary>Attach point for one type of gift in a child's hands. Its position suits the shape of the gift.</summary>
public sealed class MNGiftHoldPoint : PropHoldPoint
{
    public MNRecicledGift.GiftType type;
}
