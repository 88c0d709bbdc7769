namespace Mobbi.PlayHouse;

/// <summary>The fridge. There is always something in it when the child looks, and what is put in freezes.</summary>
sealed class FridgeActivity : DoorActivity
{
    public override void Open()
    {
        door.Open();
        Food?.DoFrostParticles();
    }

    public override void Close()
    {
        Food?.StopFrostParticles();
        door.Close();
    }

    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        bool isSeen = !isSpawningFood && !door.IsShut;
        if (isSeen) AutoCloseAfterTimeOut(1);
        food.Freeze(immediate: !isSeen);
        food.StopSteamParticles();
    }

    protected override void SpawnHiddenFood()
    {
        if (door.IsShut) RespawnFood();
    }
}
