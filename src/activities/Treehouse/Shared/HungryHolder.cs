namespace Mobbi.Treehouse;

/// <summary>Lets a figure eat the food that it holds, bite by bite, until nothing is left.</summary>
sealed class HungryHolder : DefaultFoodHolder
{
    const float BiteScale = .86f;

    bool isHeld;

    public override void HandlePropHeld()
    {
        base.HandlePropHeld();
        isHeld = true;
        prop.OnDragEnd += HandleLetGo;
        tottle.WhenIdle(Bite);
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
        if (isHeld) tottle.WhenIdle(Bite);
        else Sound.PlayIfIdle(VO.character_yum_yum, tottle.Transform);
    }

    void HandleLetGo(ITouchable food, PointerEvent pointer) => tottle.WhenIdle(Bite);

    // The player may be dragging the food.
    void Bite()
    {
        if (isHeld && !prop.IsDragging) SetEatingState();
    }
}
