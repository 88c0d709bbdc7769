namespace Mobbi.PlayHouse;

/// <summary>Snap peg that notifies the <see cref="BathroomController"/> when a character is put on it.</summary>
sealed class BathroomSnapPeg : BaseSnapPeg
{
    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        BathroomController.Instance.CharacterSnapped(this);
    }
}
