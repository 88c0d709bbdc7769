namespace Mobbi.Test;

/// <summary>Controller that makes a character at a station put down the held item, or pick up the item on the station.</summary>
public sealed class ExampleActivityController : Component
{
    public void ExampleCharacterReachedStation(Station station, ComplexCharacter character)
    {
        var heldItem = character.ItemHoldParent?.Object.GetInChildren<IHoldable>();
        var itemAtStation = station.StationPeg?.Object.GetInChildren<IHoldable>();
        if (heldItem is not null && itemAtStation is null)
        {
            character.ReleaseItem();
            station.AssignItem(heldItem.Transform.Object);
        }
        else if (heldItem is null && itemAtStation is not null) character.AssignItem(itemAtStation);
    }
}
