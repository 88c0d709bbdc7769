namespace Mobbi.OnTheRoad;

/// <summary>Counter of a food stand, which offers one food item at a time.</summary>
sealed class FoodCounter(RoadFoodStand stand)
{
    /// <summary>Food item on the counter, or null.</summary>
    public BaseProp? OfferedFood => stand.foodPoint.Attached as BaseProp;

    /// <summary>Spawns a random food item on the counter and returns it. Returns null if the counter is occupied.</summary>
    public BaseProp? TrySpawnFood()
    {
        if (!stand.foodPoint.IsAvailable || stand.foodList.Count == 0) return null;
        var foodProp = GameRandom.Pick(stand.foodList).Object.Copy(stand.Transform, isActive: true).Require<BaseProp>();
        foodProp.Transform.Position = stand.foodPoint.Transform.Position;
        stand.foodPoint.Attach(foodProp);
        foodProp.OnTap += HandleFoodTap;
        foodProp.OnDragEnd += HandleFoodDragEnd;
        foodProp.OnReturnedToOriginalPosition += HandleFoodReturnedToOrigin;
        foodProp.AddAttachPoints(stand.Visitors.Select(static visitor => visitor.HoldPoint));
        Sound.PlayIfIdle(SFX.default_item_appear_01, foodProp.Transform);
        return foodProp;
    }

    void HandleFoodTap(ITouchable touchable)
    {
        if (touchable == (ITouchable?)OfferedFood) stand.ServeRandomVisitor();
    }

    /// <summary>
    /// Called when the player drops a food item. An item dropped away from any attach point flies off the left edge of the screen, and is
    /// then replaced.
    /// </summary>
    void HandleFoodDragEnd(ITouchable touchable, PointerEvent pointer)
    {
        if (touchable is not BaseProp { IsAttached: false } foodProp) return;
        foodProp.SetOriginOffscreen();
        Sound.PlayIfIdle(SFX.default_jump, foodProp.Transform);
    }

    void HandleFoodReturnedToOrigin(IAttachable item)
    {
        if (item is BaseProp { IsAttached: false } foodProp) foodProp.Object.Destroy();
        TrySpawnFood();
    }
}
