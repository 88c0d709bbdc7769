namespace Mobbi.Treehouse;

/// <summary>Makes a figure eat the food in its hand, bite by bite, until it is gone.</summary>
sealed class AutoFoodHolder : DefaultFoodHolder
{
    const float BiteScale = .86f;

    AutoConsumption consumption = null!;

    public override void Init(IAttachable heldObject, MobbiTottle tottle)
    {
        base.Init(heldObject, tottle);
        consumption = new(prop, tottle, () => SetEatingState());
    }

    public override void HandlePropHeld()
    {
        base.HandlePropHeld();
        consumption.Begin();
    }

    public override void HandlePropReleased()
    {
        consumption.End();
        base.HandlePropReleased();
    }

    protected override void HandleFoodEaten(Food food)
    {
        prop.Transform.LocalScale *= BiteScale;
        base.HandleFoodEaten(food);
        consumption.ContinueOrCheer(VO.character_yum_yum);
    }
}
