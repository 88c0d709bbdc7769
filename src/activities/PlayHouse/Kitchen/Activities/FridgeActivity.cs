namespace Mobbi.PlayHouse;

/// <summary>The fridge. There is always something in it when the child looks, and what is put in freezes.</summary>
sealed class FridgeActivity : DoorActivity
{
    public override void Open()
    {
        lid.Open();
        Food?.DoFrostParticles();
    }

    public override void Close()
    {
        Food?.StopFrostParticles();
        lid.Close();
    }

    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        bool isSeen = !isConjuring && !lid.IsShut;
        if (isSeen) AutoCloseAfterTimeOut(1);
        food.Freeze(immediate: !isSeen);
        food.StopSteamParticles();
    }

    protected override void Conjure()
    {
        if (lid.IsShut) RespawnFood();
    }
}
