namespace Mobbi.Test;

/// <summary>
/// Example controller for stations. A character that reaches a station puts down its held item or picks up the item there.
/// </summary>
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
