namespace Mobbi;

/// <summary>
/// Current drop targets of dragged food: the hands of characters, and food places such as ovens. Characters raise their hands and ovens
/// open their doors while the food is near, and return to normal when it is dragged away.
/// </summary>
sealed class FoodDragTargets(DraggableFood food)
{
    IFoodPlace? hoveredPlace;

    /// <summary>Character to whose hands the food has snapped, or null.</summary>
    public ICanHoldItem? Holder { get; private set; }

    /// <summary>Food place to which the food has snapped, or null.</summary>
    public IFoodPlace? SnappedPlace { get; private set; }

    /// <summary>Starts a drag of the food. The holder is the character from whose hands it is dragged, or null.</summary>
    public void Begin(ICanHoldItem? holder) => Holder = holder;

    /// <summary>Snaps the food to the hands of a character, which the character raises. Null if no hands are near.</summary>
    public void ChangeHolder(ICanHoldItem? holder)
    {
        if (holder == Holder) return;
        LowerEmptyHands(Holder);
        Holder = holder;
        holder?.HoldItem();
        if (holder?.Animal is { } animal) TurnToCamera(animal);
    }

    /// <summary>
    /// Notifies a food place that food is being dragged over it. For example, an oven then opens its door. Null if no food place is near.
    /// </summary>
    public void ChangeHoveredPlace(IFoodPlace? place)
    {
        if (place == hoveredPlace) return;
        hoveredPlace.AliveOrNull()?.HandleHoveredAway();
        hoveredPlace = place;
        place?.HandleHoveredOver();
    }

    /// <summary>Snaps the food to a food place. Null if no free one is near.</summary>
    public void ChangeSnappedPlace(IFoodPlace? place)
    {
        if (place == SnappedPlace) return;
        SnappedPlace.AliveOrNull()?.HandleSnappedAway(food);
        SnappedPlace = place;
    }

    /// <summary>
    /// Returns the target on which the food is dropped, and removes it from the current targets. <see cref="ReleaseAll"/> then skips it, so
    /// that the hands stay raised or the door stays open.
    /// </summary>
    public (ICanHoldItem? Holder, IFoodPlace? Place) TakeDropTarget()
    {
        var target = (Holder, SnappedPlace);
        if (hoveredPlace == SnappedPlace) hoveredPlace = null;
        Holder = null;
        SnappedPlace = null;
        return target;
    }

    /// <summary>Returns all current targets to normal: characters lower their hands, and ovens close their doors.</summary>
    public void ReleaseAll()
    {
        ChangeHolder(holder: null);
        ChangeSnappedPlace(place: null);
        ChangeHoveredPlace(place: null);
    }

    // Makes a character lower its hands if it has not received any food. Has no effect if there is no character.
    static void LowerEmptyHands(ICanHoldItem? holder)
    {
        if (holder.HasEmptyHands()) holder.ReleaseItem();
    }

    // Turns a character towards the player, unless a peg determines its rotation.
    static void TurnToCamera(Animal character)
    {
        if (character.SnapPeg is null) character.Transform.Rotation = Angle.LookRotation(-Vector3.UnitZ);
    }
}
