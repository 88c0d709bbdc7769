using Toybox.Toys.Household;

namespace Mobbi.RecycleAndGo;

/// <summary>Component for a gift in the shape of a star, which lights up when it is finished.</summary>
public sealed class MNSparklyStar : MNRecicledGift
{
    public FlashingStar star = null!;

    public void TurnOn() => star.TurnOn();
}
