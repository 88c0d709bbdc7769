namespace Mobbi.Farm;

/// <summary>
/// Meal of a barnyard animal, which eats food or drinks from a bucket. The player cannot drag the animal during that time.
/// </summary>
sealed class AnimalMeal(FarmCharacter animal)
{
    /// <summary>Gives the animal something to eat or drink.</summary>
    /// <param name="place">Point at which the animal holds the item.</param>
    public void Take(Item item, Transform place)
    {
        item.PlaceAt(place);
        item.Draggable = false;
        animal.Draggable.CanDrag = false;
    }

    /// <summary>Starts the animation in which the animal eats or drinks.</summary>
    public void Eat(Item item)
    {
        animal.head.eatingParticles?.SetColors(item.skinColor, item.pulpColor);
        animal.animator.SetTrigger("DoEat");
    }

    /// <summary>Makes the animal take a bite from the food that it holds, if any.</summary>
    public void Bite()
    {
        if (animal.HeldItem is not { } food) return;
        food.Bite();
        AllowDragIfHoldingNothing();
    }

    /// <summary>Enables dragging of the animal if it holds neither food nor the water bucket.</summary>
    public void AllowDragIfHoldingNothing()
    {
        if (animal.HeldItem is null && animal.attachmentBucket.Children.Count == 0) animal.Draggable.CanDrag = true;
    }
}
