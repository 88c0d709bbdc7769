namespace Mobbi.PlayHouse;

/// <summary>A peg that tells the bathroom when somebody comes onto it.</summary>
sealed class BathroomSnapPeg : BaseSnapPeg
{
    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        BathroomController.Instance.CharacterSnapped(this);
    }
}
