namespace Mobbi.Treehouse;

/// <summary>Eats whatever it is given, bite by bite, until nothing is left.</summary>
sealed class HungryHolder : DefaultFoodHolder
{
    const float Smaller = .86f;

    bool isHeld;

    public override void HandlePropHeld()
    {
        base.HandlePropHeld();
        isHeld = true;
        tottle.WhenIdle(Bite);
    }

    public override void HandlePropReleased()
    {
        isHeld = false;
        base.HandlePropReleased();
    }

    protected override void HandleFoodEaten(Food food)
    {
        prop!.Transform.LocalScale *= Smaller;
        base.HandleFoodEaten(food);
        if (isHeld) tottle.WhenIdle(Bite);
        else Sound.PlayOnce(VO.character_yum_yum, tottle.Transform);
    }

    // A finger may have it again.
    void Bite()
    {
        if (isHeld && prop is { IsDragging: false }) SetEatingState();
    }
}
