namespace Mobbi.FoodFun;

/// <summary>Café oven. Turns a pot of batter into baked food, and heats up other food.</summary>
public sealed class Oven : KitchenMachine
{
    /// <summary>Baking time in seconds.</summary>
    public float bakeTime = 5;

    public SoundSource aSource = null!;
    public SoundClip timerFinishClip = null!;

    /// <summary>Light inside the oven, on during baking.</summary>
    public SceneObject fire = null!;

    Coroutine? callingStaff;
    bool isBaking;

    /// <summary>Calls the baker, unless the oven is baking: she would open the door and interrupt it.</summary>
    public override void HandleTap()
    {
        if (!IsWorking) CallStaff();
    }

    /// <summary>Opens or closes the oven door. Opening an empty oven reveals freshly baked food.</summary>
    public void DoorTapped()
    {
        if (!IsOpen && Item is null) FinishBaking(SpawnRandomBakedFood());
        OnDoorTap();
    }

    void FinishBaking(FoodItem food)
    {
        food.IsReadyToServe = true;
        food.StartSteam();
        aSource.PlayOneShot(timerFinishClip);
    }

    FoodItem SpawnRandomBakedFood()
    {
        var food = Cafe.Spawn<FoodItem>(GameRandom.Pick(Cafe.OvenFoodItemPrefabs));
        PlaceItem(ItemRef, food.Object);
        return food;
    }

    public override void CharacterReachedFloorMark(ComplexCharacter staff) => (staff as BakingStaff)?.UseOven();

    public override void AssignItem(SceneObject item)
    {
        base.AssignItem(item);
        (Item as FoodItem)?.StopSteam();
    }

    protected override void StopProcessing()
    {
        base.StopProcessing();
        callingStaff?.Stop();
        fire.IsActive = false;
        if (isBaking) aSource.Stop();
        isBaking = false;
        aSource.Loops = false;
    }

    protected override IEnumerator<Wait> ProcessItem(CafeItem item)
    {
        isBaking = true;
        aSource.Loops = true;
        fire.IsActive = true;
        aSource.Play();
        yield return Wait.Seconds(bakeTime);
        Open();
        var food = Item is Pot ? SpawnRandomBakedFood() : Item as FoodItem;
        if (food is not null) ShowBakedFood(food);
        Restart(ref callingStaff, CallStaffSoon());
    }

    void ShowBakedFood(FoodItem food)
    {
        FinishBaking(food);
        if (Cafe.Grandma.HasEmptyHands) Cafe.Grandma.LookHappy();
    }

    IEnumerator<Wait> CallStaffSoon()
    {
        yield return Wait.Seconds(1.5f);
        CallStaff();
    }
}
