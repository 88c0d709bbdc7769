namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for the fridge and the oven. The door opens when the player presses it or drags food over it, and when a character arrives.
/// </summary>
abstract class DoorActivity : KitchenActivity
{
    public HingedDoor door = null!;

    /// <summary>Spot where characters stand to use the fridge or oven while the camera shows the dining area.</summary>
    public Transform floorMarkForDiner = null!;

    /// <summary>Whether the player has opened the door to put food in. If so, the door does not close automatically.</summary>
    protected bool IsPlacingHiddenFood { get; private set; }

    public override Transform FloorMark => room.ActiveArea == Area.Kitchen ? floorMark : floorMarkForDiner;

    public abstract void Open();

    public abstract void Close();

    public override void FoodHoveredOver() => Open();

    public override void FoodHoveredAway() => Close();

    /// <summary>Toggles the door of the fridge or oven when the player presses it. An opening door always has food behind it.</summary>
    public void HandleDoorPressed()
    {
        if (door.IsOpen)
        {
            Close();
            return;
        }
        if (Food is null) PlaceHiddenFood();
        Open();
    }

    void PlaceHiddenFood()
    {
        IsPlacingHiddenFood = true;
        SpawnHiddenFood();
        IsPlacingHiddenFood = false;
    }

    /// <summary>Plays the prompt animation of the fridge or oven door, and then closes the door.</summary>
    public void PromptAndClose() => door.PlayPrompt(onComplete: Close);

    public override void ItemTaken(FoodItem food)
    {
        door.OpenInstantly();
        AutoCloseAfterTimeOut(1);
    }

    /// <summary>Spawns food in an empty fridge or oven before the door opens.</summary>
    protected abstract void SpawnHiddenFood();

    /// <summary>Closes the door of the fridge or oven after a delay, unless the door moves in the meantime.</summary>
    /// <param name="timeOut">Delay, in seconds.</param>
    protected void AutoCloseAfterTimeOut(float timeOut)
    {
        var lastMotion = door.Motions.Current;
        After(timeOut, () =>
        {
            bool hasMovedSince = !lastMotion.IsCurrent;
            if (!hasMovedSince) Close();
        });
    }
}
