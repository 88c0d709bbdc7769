using Toybox.Toys.Household;

namespace Mobbi.RecycleAndGo;

/// <summary>Star-shaped gift from the recycling machine that lights up when finished.</summary>
public sealed class MNSparklyStar : MNRecicledGift
{
    public FlashingStar star = null!;

    public void TurnOn() => star.TurnOn();
}
