namespace Mobbi.Farm;

/// <summary>Handles the eating and drinking of a barnyard animal. Meanwhile, the player cannot drag the animal.</summary>
sealed class AnimalMeal(FarmCharacter animal)
{
    /// <summary>Gives the animal food or a bucket of water, and disables dragging of both the item and the animal.</summary>
    /// <param name="place">Point at which the animal holds the item.</param>
    public void Take(Item item, Transform place)
    {
        item.PlaceAt(place);
        item.Draggable = false;
        animal.Draggable.CanDrag = false;
    }

    /// <summary>Plays the eating animation, with particles in the colours of the item. Also used for drinking.</summary>
    public void Eat(Item item)
    {
        animal.head.eatingParticles?.SetColors(item.skinColor, item.pulpColor);
        animal.animator.SetTrigger("DoEat");
    }

    /// <summary>Makes the animal take a bite from the food that it holds, if any. Called by the eating animation.</summary>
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
