using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;

namespace Toybox.Toys.Building;

/// <summary>Adds attach points to the top of a brick, grouped by the type of object that can be placed there.</summary>
/// <param name="minConnectedFraction">Minimum fraction of pegs that must connect, out of those of the narrower object.</param>
sealed class AttachPointBuilder<TPoint>(SceneObject brick, BrickShape shape, float minConnectedFraction)
    where TPoint : BuildAttachPoint, new()
{
    /// <summary>Distance from the centre of an arch to either of its ends, in units.</summary>
    const float ArchEndOffset = 1.5f * Grid.PegSpacing;

    readonly List<AttachPointVariation> variations = [];

    /// <summary>Adds all attach points and returns them by type of object. Empty if the brick has no pegs.</summary>
    public List<AttachPointVariation> AddAll()
    {
        if (shape.Pegs.Count == 0) return variations;
        AddPlaces(BaseType.Misc, FindCentres(width: 1));
        foreach (var (type, width) in Stacking.BrickWidths) AddPlaces(type, FindCentres(width));
        AddPlaces(BaseType.Arch, FindArchCentres());
        AddSeats();
        return variations;
    }

    void AddPlaces(BaseType type, IEnumerable<float> positions) =>
        AddVariation(type, positions.Select(x => AddPoint(type, new(x, shape.Height, 0))));

    void AddSeats()
    {
        // Z position of a seated figure. It is near the front edge, so that the legs hang down in front of the brick.
        const float SeatZ = -.42f;
        Vector3 facingForward = new(0, 180, 0);
        AddVariation(BaseType.Tottle, shape.FindSeats().Select(x =>
        {
            var seat = AddPoint(BaseType.Tottle, new(x, shape.Height, SeatZ), facingForward);
            seat.shouldTriggerSit = true;
            return seat;
        }));
    }

    void AddVariation(BaseType type, IEnumerable<BuildAttachPoint> points) =>
        variations.Add(new() { BaseTypeID = type, Name = type.ToString(), BuildAttachPoints = [.. points] });

    BuildAttachPoint AddPoint(BaseType type, Vector3 position, Vector3 angles = default) =>
        brick.AddChild($"{type} attach point", position, angles).Add<TPoint>();

    // Returns the x positions at which an arch can be centred, including those where only one of its ends stands on the brick.
    IEnumerable<float> FindArchCentres() =>
        shape.Pegs.SelectMany(static x => new[] { x - ArchEndOffset, x + ArchEndOffset }).Distinct();

    /// <summary>Returns the local x positions where an object can be centred on the brick, from left to right.</summary>
    /// <param name="width">Width of the object, in pegs.</param>
    List<float> FindCentres(int width)
    {
        int minConnected = (int)MathF.Ceiling(Math.Min(width, shape.Pegs.Count) * minConnectedFraction);
        // Index of the brick's peg below the left end of the object on top. Negative if the object extends beyond the brick on the left.
        int minLeftPegIndex = minConnected - width;
        int maxLeftPegIndex = shape.Pegs.Count - minConnected;
        List<float> centres = [];
        for (int i = minLeftPegIndex; i <= maxLeftPegIndex; i++) centres.Add(GetCentre(i));
        return centres;

        float GetCentre(int leftPegIndex) => shape.Pegs[0] + (leftPegIndex + (width - 1) / 2f) * Grid.PegSpacing;
    }
}
