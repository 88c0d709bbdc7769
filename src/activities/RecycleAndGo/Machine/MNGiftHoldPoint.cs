namespace Mobbi.RecycleAndGo;

/// <summary>Where a child's hands hold one kind of gift, so that each sits well in them.</summary>
public sealed class MNGiftHoldPoint : PropHoldPoint
{
    public MNRecicledGift.GiftType type;
}
