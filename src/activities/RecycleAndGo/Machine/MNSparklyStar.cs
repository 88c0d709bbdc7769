using Toybox.Toys.Household;

namespace Mobbi.RecycleAndGo;

/// <summary>The star among the gifts, which lights up when it is finished.</summary>
public sealed class MNSparklyStar : MNRecicledGift
{
    public FlashingStar star = null!;

    public void TurnOn() => star.TurnOn();
}
