namespace Mobbi.PlayHouse;

/// <summary>Component for a fridge, which always contains food when the player opens it, and freezes food that is put into it.</summary>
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
