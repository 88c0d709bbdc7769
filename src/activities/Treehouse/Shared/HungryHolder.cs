namespace Mobbi.Treehouse;

/// <summary>Component that makes a figure eat the food in its hand, bite by bite, until nothing is left.</summary>
sealed class HungryHolder : DefaultFoodHolder
{
    const float BiteScale = .86f;

    bool isHeld;

    public override void HandlePropHeld()
    {
        base.HandlePropHeld();
        isHeld = true;
        prop.OnDragEnd += HandleLetGo;
        tottle.WhenIdle(StartEating);
    }

    void HandleLetGo(ITouchable food, PointerEvent pointer) => tottle.WhenIdle(StartEating);

    // Makes the figure take the next bite, unless the player is dragging the food.
    void StartEating()
    {
        if (isHeld && !prop.IsDragging) SetEatingState();
    }

    public override void HandlePropReleased()
    {
        isHeld = false;
        prop.OnDragEnd -= HandleLetGo;
        base.HandlePropReleased();
    }

    protected override void HandleFoodEaten(Food food)
    {
        prop.Transform.LocalScale *= BiteScale;
        base.HandleFoodEaten(food);
        if (isHeld) tottle.WhenIdle(StartEating);
        else Sound.PlayIfIdle(VO.character_yum_yum, tottle.Transform);
    }
}
