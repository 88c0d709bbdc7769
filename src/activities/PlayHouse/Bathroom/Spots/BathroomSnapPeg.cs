namespace Mobbi.PlayHouse;

/// <summary>Peg (<see cref="BaseSnapPeg"/>) that notifies the <see cref="BathroomController"/> when a character is put on it.</summary>
sealed class BathroomSnapPeg : BaseSnapPeg
{
    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        BathroomController.Instance.CharacterSnapped(this);
    }
}
