namespace Mobbi.PlayHouse;

/// <summary>Finds the character in the bedroom who receives a prop when the player taps, drags or releases it.</summary>
/// <typeparam name="THolder">Type of the characters that can hold the prop.</typeparam>
sealed class PropHolderSearch<THolder>(BedroomProp<THolder> prop) where THolder : class
{
    IEnumerable<THolder> All => prop.room.Characters.OfType<THolder>();

    /// <summary>
    /// Returns the character who can hold the prop and whose hands are nearest to it on the screen, or null if there is none.
    /// </summary>
    public THolder? FindNearest() => All.Where(prop.CanBeHeldBy).MinBy(GetSquaredDistance);

    /// <summary>Returns the squared distance between the prop and a character's hands on the screen, in square pixels.</summary>
    float GetSquaredDistance(THolder holder)
    {
        var camera = Camera.GetCameraOf(prop);
        var offset = camera.ToScreen(prop.GetHands(holder).Position) - camera.ToScreen(prop.Transform.Position);
        return offset.AsVector2().LengthSquared();
    }

    /// <summary>
    /// Returns the character under the pointer who can take the dragged prop, or null. The prop need not be near the character's hands.
    /// </summary>
    /// <param name="dragStartHands">Hands that held the prop at the start of the drag, or null. They do not take the prop back.</param>
    public THolder? FindBelow(PointerEvent pointer, Transform? dragStartHands)
    {
        var candidates = All.Where(prop.CanBeHeldBy).ToList();
        var area = new DropArea(prop.Object, Camera.GetCameraOf(prop), pointer);
        var hands = area.FindDropTarget(candidates.ConvertAll(prop.GetHands), origin: dragStartHands);
        return candidates.Find(holder => prop.GetHands(holder) == hands);
    }

    public bool IsAnyWithinReach() => All.Any(IsWithinReach);

    public bool IsWithinReach(THolder holder) => GetSquaredDistance(holder) < prop.draggable.SnappingDistance;
}
