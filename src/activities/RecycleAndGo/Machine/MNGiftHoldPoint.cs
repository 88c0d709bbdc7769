namespace Mobbi.RecycleAndGo;

/// <summary>Attach point in a kid's hands for one type of gift, positioned to suit the shape of the gift.</summary>
public sealed class MNGiftHoldPoint : PropHoldPoint
{
    public MNRecicledGift.GiftType type;
}
