namespace Mobbi.ConstructionSite;

/// <summary>Row in which the builders stand side by side to watch the crane.</summary>
static class SpectatorRow
{
    /// <summary>
    /// Extra gap between adjacent spots, in units. It keeps a builder who stands slightly off his spot from blocking the next one.
    /// </summary>
    const float ExtraSpacing = .1f;

    /// <summary>Returns the free spot for a builder that is closest to the centre of the row.</summary>
    /// <param name="spacing">Minimum distance from other builders, in units.</param>
    public static Vector3 GetClosestAvailableSpot(KeepOnWrecker builder, Vector3 centre, float spacing)
    {
        for (int i = 0; ; i++)
        {
            int placesFromCentre = (i + 1) / 2;
            int direction = i % 2 == 1 ? -1 : 1;
            var place = centre.Add(x: placesFromCentre * direction * (spacing + ExtraSpacing));
            if (!IsTaken(place, builder, spacing)) return place;
        }
    }

    static bool IsTaken(Vector3 place, KeepOnWrecker builder, float spacing)
    {
        var others = KeepOnWreckingActivityController.Instance.keepOnWreckers.Where(other => other != builder);
        return others.Any(other => (GetSpot(other) - place).With(y: 0).Length() < spacing);
    }

    // Returns where the builder stands or will stand, so that two builders never walk to the same spot.
    static Vector3 GetSpot(KeepOnWrecker builder) =>
        builder.Walker.HasArrived ? builder.Transform.Position : builder.Walker.Destination;
}
