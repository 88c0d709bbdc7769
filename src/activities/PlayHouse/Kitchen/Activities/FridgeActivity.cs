namespace Mobbi.PlayHouse;

/// <summary>Fridge that always contains food when the player opens it, and freezes any food put inside.</summary>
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
        bool isVisible = !IsPlacingHiddenFood && !door.IsShut;
        if (isVisible) AutoCloseAfterTimeOut(1);
        food.Freeze(immediate: !isVisible);
        food.StopSteamParticles();
    }

    protected override void SpawnHiddenFood()
    {
        if (door.IsShut) SpawnFood();
    }
}
