using Toybox.Toys.Household;

namespace Mobbi.RecycleAndGo;

/// <summary>The gift that lights up as soon as it is finished.</summary>
public sealed class MNSparklyStar : MNRecicledGift
{
    public FlashingStar star = null!;

    public void TurnOn() => star.TurnOn();
}
