using Toybox.Toys.Household;

namespace Mobbi.RecycleAndGo;

/// <summary>Component for a star-shaped gift from the recycling machine, which lights up when it is finished.</summary>
public sealed class MNSparklyStar : MNRecicledGift
{
    public FlashingStar star = null!;

    public void TurnOn() => star.TurnOn();
}
