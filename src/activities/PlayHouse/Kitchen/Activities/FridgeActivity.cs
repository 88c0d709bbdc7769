namespace Mobbi.PlayHouse;

/// <summary>The fridge. There is always something in it when the child looks, and what is put in freezes.</summary>
sealed class FridgeActivity : DoorActivity
{
    public override void Open()
    {
        lid.Open();
        Food?.frost.Freeze();
    }

    public override void Close()
    {
        Food?.frost.Unfreeze();
        lid.Close();
    }

    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        bool isSeen = !isConjuring && !lid.IsShut;
        if (isSeen) AutoCloseAfterTimeOut(1);
        food.Freeze(immediate: !isSeen);
        food.steam.StopSteam();
    }

    protected override void Conjure()
    {
        if (lid.IsShut) RespawnFood();
    }
}
