namespace Mobbi.AirplaneAdventures;

/// <summary>Rules for where items from the cupboards can be put, and which characters can hold them.</summary>
sealed class ItemRules(WW_Controller game)
{
    /// <summary>Registers a newly spawned item with the snap pegs of all locations and of the plane, so that it can be put there.</summary>
    public void OnSpawnItem(WW_Item item)
    {
        game.ResetTimeout();
        foreach (var location in game.locations) item.draggableItem.AddSnapPegs(location.pegs);
        if (item.connectsToStud) game.airplane.RegisterExteriorLuggage(item.draggableItem);
        else game.airplane.RegisterLuggage(item.draggableItem);
        item.DragParent = game.CurrentLocation.Transform;
        item.OnBeginDragEvent += OnDragItem;
        item.HandleTapEvent += _ => game.ResetTimeout();
    }

    void OnDragItem(WW_Item item)
    {
        game.ResetTimeout();
        item.DragParent = game.CurrentLocation.Transform;
        game.china_foodbox.Close();
        game.island_foodbox.Close();
        item.draggableItem.ClearSnapToCharacters();
        item.draggableItem.AddSnapToCharacters(game.characters.Where(character => CanHold(character, item)));
    }

    bool CanHold(WW_Character character, WW_Item item)
    {
        if (!item.isHoldable) return false;
        if (item.requiresHands && !character.hasHands) return false;
        bool isInSeat = game.airplane.IsPassenger(character, interiorOnly: true);
        if (!isInSeat) return true;
        return item.isEdible && game.airplane.IsThereRoomToEat(character);
    }
}
