namespace Mobbi;

/// <summary>
/// Current drop targets of dragged food: characters' hands, and food places such as ovens. While the food is near, characters raise their
/// hands and ovens open their doors.
/// </summary>
sealed class FoodDragTargets(DraggableFood food)
{
    IFoodPlace? hoveredPlace;

    // Offset of the holder's reach point from its body before it raised its hands. Null if it already held the food before the drag.
    Vector3? loweredReach;

    /// <summary>Character to whose hands the food has snapped, or null.</summary>
    public ICanHoldItem? Holder { get; private set; }

    /// <summary>Food place to which the food has snapped, or null.</summary>
    public IFoodPlace? SnappedPlace { get; private set; }

    /// <summary>Starts a drag of the food. The holder is the character from whose hands it is dragged, or null.</summary>
    public void Begin(ICanHoldItem? holder)
    {
        Holder = holder;
        loweredReach = null;
    }

    /// <summary>Snaps the food to a character's hands, which the character raises. Null to release the current hands.</summary>
    public void ChangeHolder(ICanHoldItem? holder)
    {
        if (holder == Holder) return;
        LowerEmptyHands(Holder);
        Holder = holder;
        holder?.HoldItem();
        if (holder?.Animal is { } animal) TurnToCamera(animal);
        // The animation has not raised the hands yet.
        loweredReach = holder is null ? null : holder.GetReachPoint() - holder.GetBody().Position;
    }

    /// <summary>
    /// Returns the reach point that a character had before it raised its hands for the food, or null if it has not raised them.
    /// </summary>
    public Vector3? GetLoweredReachPoint(ICanHoldItem character) =>
        character == Holder ? character.GetBody().Position + loweredReach : null;

    /// <summary>
    /// Notifies a food place that food is being dragged over it, so that an oven can open its door, for example. Null if no food place is
    /// near.
    /// </summary>
    public void ChangeHoveredPlace(IFoodPlace? place)
    {
        if (place == hoveredPlace) return;
        hoveredPlace.AliveOrNull()?.HandleHoveredAway();
        hoveredPlace = place;
        place?.HandleHoveredOver();
    }

    /// <summary>Snaps the food to a food place. Null to release the current one.</summary>
    public void ChangeSnappedPlace(IFoodPlace? place)
    {
        if (place == SnappedPlace) return;
        SnappedPlace.AliveOrNull()?.HandleSnappedAway(food);
        SnappedPlace = place;
    }

    /// <summary>
    /// Returns the target that the food is dropped on, and stops tracking it. <see cref="ReleaseAll"/> then skips it, so that the hands
    /// stay raised or the door stays open.
    /// </summary>
    public (ICanHoldItem? Holder, IFoodPlace? Place) TakeDropTarget()
    {
        var target = (Holder, SnappedPlace);
        if (hoveredPlace == SnappedPlace) hoveredPlace = null;
        Holder = null;
        SnappedPlace = null;
        return target;
    }

    /// <summary>Releases all current targets: characters lower their hands, and ovens close their doors.</summary>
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
