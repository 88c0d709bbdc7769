using Mobbi.AttachPoints;

namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Determines the attach points that each piece of a building area can use: all attach points on other connected pieces that accept its
/// base type.
/// </summary>
sealed class OfferedAttachPoints
{
    readonly record struct Place(BuildComponent Carrier, BuildAttachPoint Point);

    readonly Dictionary<BuildComponent.BaseType, List<Place>> placesByType = [];

    // These buffers are reused for each piece to avoid allocations.
    readonly List<Place> matchingPlaces = [];
    readonly List<AttachPoint> offeredPoints = [];

    /// <summary>Updates the attach points of several building pieces.</summary>
    /// <param name="anchored">All pieces that are connected to the building.</param>
    /// <param name="loose">All other pieces.</param>
    public void UpdateAll(List<BuildComponent> anchored, List<BuildComponent> loose)
    {
        // Many pieces have the same base type, so the attach points are only searched once per type.
        foreach (var places in placesByType.Values) places.Clear();
        foreach (var component in anchored) UpdatePoints(component);
        foreach (var component in loose) UpdatePoints(component);

        void UpdatePoints(BuildComponent component)
        {
            if (!component.IsAlive()) return;
            var places = GetPlaces(component.baseTypeID);
            if (places.Count == 0) FindPlaces(component.baseTypeID, anchored, places);
            Offer(places, component);
        }
    }

    /// <summary>Updates the attach points of a single building piece.</summary>
    /// <param name="anchored">All pieces that are connected to the building.</param>
    public void Update(BuildComponent component, List<BuildComponent> anchored)
    {
        matchingPlaces.Clear();
        FindPlaces(component.baseTypeID, anchored, matchingPlaces);
        Offer(matchingPlaces, component);
    }

    List<Place> GetPlaces(BuildComponent.BaseType baseType)
    {
        if (placesByType.TryGetValue(baseType, out var known)) return known;
        List<Place> places = [];
        placesByType[baseType] = places;
        return places;
    }

    static void FindPlaces(BuildComponent.BaseType baseType, List<BuildComponent> anchored, List<Place> result)
    {
        foreach (var component in anchored)
            foreach (var variation in component.attachPointVariations)
            {
                if (variation.BaseTypeID != baseType) continue;
                foreach (var point in variation.BuildAttachPoints) result.Add(new(component, point));
            }
    }

    void Offer(List<Place> places, BuildComponent component)
    {
        if (component.Get<IAttachPointCollection>() is not { } collection) return;
        offeredPoints.Clear();
        foreach (var (carrier, point) in places)
            if (carrier != component && !component.Carries(carrier)) offeredPoints.Add(point);
        collection.ClearAttachPoints();
        collection.AddAttachPoints(offeredPoints);
        collection.AddAttachPoints(component.BaseAttachPoints);
    }
}
