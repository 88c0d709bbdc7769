namespace Mobbi.Farm;

/// <summary>Makes a barnyard animal eat and drink. The player cannot drag the animal during its meal.</summary>
sealed class AnimalMeal(FarmCharacter animal)
{
    /// <summary>Gives the animal food or the water bucket. Neither the item nor the animal can be dragged until the meal is over.</summary>
    /// <param name="place">Attach point for the item on the animal.</param>
    public void Take(Item item, Transform place)
    {
        item.PlaceAt(place);
        item.Draggable = false;
        animal.Draggable.CanDrag = false;
    }

    /// <summary>Plays the eating or drinking animation, with particles in the item's colours.</summary>
    public void Eat(Item item)
    {
        animal.head.eatingParticles?.SetColors(item.skinColor, item.pulpColor);
        animal.animator.SetTrigger("DoEat");
    }

    /// <summary>Makes the animal take a bite of the food it is holding, if any. Called by the eating animation.</summary>
    public void Bite()
    {
        if (animal.HeldItem is not { } food) return;
        food.Bite();
        AllowDragIfHoldingNothing();
    }

    /// <summary>Makes the animal draggable again unless it is still holding food or the water bucket.</summary>
    public void AllowDragIfHoldingNothing()
    {
        if (animal.HeldItem is null && animal.attachmentBucket.Children.Count == 0) animal.Draggable.CanDrag = true;
    }
}
