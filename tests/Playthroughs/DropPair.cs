using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Playthroughs;

/// <summary>Draggable object, and a place to which the player can drag it, such as a seat, a shelf or a hand.</summary>
readonly record struct DropPair(Component Item, Component Place)
{
    // Minimum distance between an object and its new place, in fingertips. After a shorter drag, the object may stay where it is.
    const float MinDistance = 2;

    /// <summary>Type of the object and name of the place, without its number. Seats in a row, for example, are of one kind.</summary>
    public string Kind => $"{Item.GetType().Name} {WithoutNumber(OwnerName)} {WithoutNumber(Place.Name)}";

    /// <summary>Place at which the object is now, or null.</summary>
    public Component? CurrentPlace => Item switch
    {
        AttachableObject item => item.AttachPoint.AliveOrNull(),
        SeatableCharacter character => character.Seat,
        DraggableItem item => item.snapHole.AliveOrNull()?.AttachedPeg,
        _ => null,
    };

    /// <summary>Whether the object and the place still exist and are active.</summary>
    public bool IsAlive => Item is { IsAlive: true, IsActiveAndEnabled: true } && Place is { IsAlive: true, IsActiveAndEnabled: true };

    /// <summary>Whether the place is free and accepts the object.</summary>
    public bool IsAccepted => IsAlive && (Item, Place) switch
    {
        (BaseProp prop, PropHoldPoint hand) => hand.CanAttach(prop) && hand.CanHoldProp(prop),
        (AttachableObject item, AttachPoint point) => point.SnapDistance > 0 && point.CanAttach(item),
        (SeatableCharacter character, BaseSnapPeg peg) => peg.CanAttach(character),
        (DraggableItem { SnappableItem: { } item }, BaseSnapPeg peg) => peg.CanAttach(item),
        _ => false,
    };

    // Whether the player can drag the object to the place now.
    bool CanDrag
    {
        get
        {
            if (!IsAccepted || Place == CurrentPlace || !Pointers.CanBeDragged(Item.Object)) return false;
            var (position, obstacle) = Visibility.FindVisiblePoint(Place.Transform.Position, isStrict: true);
            if (obstacle is not null || ScreenAreas.GetArea(Item.Object) is not { } area) return false;
            return Vector2.Distance(area.Centre, position) > MinDistance * Pointers.FingertipPixels && FindGrips().Length > 0;
        }
    }

    string OwnerName => Place.Transform.Parent?.Name ?? "";

    /// <summary>Returns all pairs in a scene for which the player can drag the object to the place now.</summary>
    public static IEnumerable<DropPair> FindAll(SceneNavigator navigator) =>
        from item in Scenes.FindAll<Component>()
        where item.IsActiveAndEnabled && navigator.Owns(item.Object)
        from place in GetPlaces(item)
        let pair = new DropPair(item, place)
        where pair.CanDrag
        select pair;

    /// <summary>Returns the screen positions at which the player can grip the object.</summary>
    public Vector2[] FindGrips()
    {
        var item = Item.Object;
        if (ScreenAreas.GetArea(item) is not { } area) return [];
        return [.. ScreenAreas.SamplePoints(area).Where(point => Screen.Contains(point) && Visibility.FindListenerAt(point) == item)];
    }

    public override string ToString() => $"\"{Item.Name}\" to \"{Place.Name}\"{(OwnerName == "" ? "" : $" of \"{OwnerName}\"")}";

    static IEnumerable<Component> GetPlaces(Component item) => item switch
    {
        AttachableObject attachable => attachable.attachPoints,
        SeatableCharacter character => character.snapPegs,
        DraggableItem draggable => draggable.snapPegs,
        _ => [],
    };

    static string WithoutNumber(string name) => name.TrimEnd([.. " 0123456789"]);
}
