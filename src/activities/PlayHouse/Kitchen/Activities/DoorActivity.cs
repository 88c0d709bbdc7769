namespace Mobbi.PlayHouse;

/// <summary>The fridge or the oven: a door that opens for food, at a press and for whoever comes, and nods to be noticed.</summary>
abstract class DoorActivity : KitchenActivity
{
    public HingedDoor door = null!;

    /// <summary>Where somebody stands to use it while the child looks at the dining area.</summary>
    public Transform floorMarkForDiner = null!;

    /// <summary>Food that is put in now has come by a press on the door, and the door stays open for it.</summary>
    protected bool isSpawningFood;

    public override Transform FloorMark => room.ActiveArea == Area.Kitchen ? floorMark : floorMarkForDiner;

    public abstract void Open();

    public abstract void Close();

    public override void FoodHoveredOver() => Open();

    public override void FoodHoveredAway() => Close();

    public void LidPointerDown()
    {
        if (door.IsOpen)
        {
            Close();
            return;
        }
        isSpawningFood = true;
        if (Food is null) SpawnHiddenFood();
        isSpawningFood = false;
        Open();
    }

    public void Prompt() => door.Nod(onComplete: Close);

    public override void ItemTaken(FoodItem food)
    {
        door.JumpOpen();
        AutoCloseAfterTimeOut(1);
    }

    /// <summary>It is opened with nothing in it.</summary>
    protected abstract void SpawnHiddenFood();

    /// <summary>Unless the door moves before then.</summary>
    protected void AutoCloseAfterTimeOut(float timeOut)
    {
        var run = door.MotionToken.Current;
        After(timeOut, () =>
        {
            if (run.IsNewest) Close();
        });
    }
}
