namespace Mobbi.Treehouse;

/// <summary>Component that makes a figure eat the food in its hand, bite by bite, until nothing is left.</summary>
sealed class HungryHolder : DefaultFoodHolder
{
    const float BiteScale = .86f;

    HeldPropWatch watch = null!;

    public override void Init(IAttachable heldObject, MobbiTottle tottle)
    {
        base.Init(heldObject, tottle);
        watch = new(prop, tottle, () => SetEatingState());
    }

    public override void HandlePropHeld()
    {
        base.HandlePropHeld();
        watch.Begin();
    }

    public override void HandlePropReleased()
    {
        watch.End();
        base.HandlePropReleased();
    }

    protected override void HandleFoodEaten(Food food)
    {
        prop.Transform.LocalScale *= BiteScale;
        base.HandleFoodEaten(food);
        watch.ContinueOrCheer(VO.character_yum_yum);
    }
}
