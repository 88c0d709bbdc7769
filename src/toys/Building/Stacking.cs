using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;

namespace Toybox.Toys.Building;

/// <summary>Extension methods that let bricks, figures and props stand on bricks in a building area.</summary>
public static class Stacking
{
    // Width of each kind of brick, in pegs.
    static readonly (BaseType Type, int Width)[] brickWidths =
        [(BaseType.One, 1), (BaseType.Two, 2), (BaseType.Three_L, 3), (BaseType.Four, 4), (BaseType.Five_L, 5), (BaseType.Six, 6)];

    // Distance between the centre of an arch and each of its two ends.
    const float ArchEndOffset = 1.5f * Grid.PegSpacing;

    // Offset of sitting figures to the front, so that their legs hang down in front of the brick.
    const float SeatOffset = -.42f;

    public static BaseType GetBaseType(this BrickShape shape)
    {
        int holeCount = shape.Holes.Count;
        bool isArch = holeCount == 2 && shape.Size.X > 2 * Grid.PegSpacing;
        return isArch ? BaseType.Arch : brickWidths.First(brick => brick.Width == holeCount).Type;
    }

    /// <summary>Adds attach points to the top of a brick, for all kinds of bricks, figures and props that can stand there.</summary>
    public static List<AttachPointVariation> AddAttachPoints(this SceneObject sceneObject, BrickShape shape) =>
        sceneObject.AddAttachPoints<BuildAttachPoint>(shape);

    /// <summary>
    /// Adds attach points of the given component type to the top of a brick, for all kinds of bricks, figures and props that can stand
    /// there.
    /// </summary>
    /// <param name="minConnectedFraction">
    /// Minimum fraction of the narrower object's pegs that must be connected. The rest of the upper object can stick out.
    /// </param>
    public static List<AttachPointVariation> AddAttachPoints<TPoint>(this SceneObject sceneObject, BrickShape shape,
        float minConnectedFraction = .5f)
        where TPoint : BuildAttachPoint, new()
    {
        var pegPositions = shape.Pegs;
        if (pegPositions.Count == 0) return [];
        var variations = new List<AttachPointVariation>();
        AddBrickVariation(BaseType.Misc, width: 1);
        foreach (var (type, width) in brickWidths) AddBrickVariation(type, width);
        // An arch can stand on the brick with only one of its ends.
        AddVariation(BaseType.Arch, pegPositions.SelectMany(x => new[] { x - ArchEndOffset, x + ArchEndOffset }).Distinct());
        AddVariation(BaseType.Tottle, shape.FindSeats());
        return variations;

        void AddBrickVariation(BaseType type, int width) =>
            AddVariation(type, FindBrickCentres(pegPositions, width, minConnectedFraction));

        void AddVariation(BaseType type, IEnumerable<float> positions) => variations.Add(new()
        {
            BaseTypeID = type, Name = type.ToString(), BuildAttachPoints = [.. positions.Select(x => AddPlace(type, x))],
        });

        BuildAttachPoint AddPlace(BaseType type, float x)
        {
            bool isSeat = type == BaseType.Tottle;
            Vector3 position = new(x, shape.Height, isSeat ? SeatOffset : 0);
            var place = sceneObject.AddChild($"{type} place", position, new(0, isSeat ? 180 : 0, 0));
            return place.Add<TPoint>(point => point.shouldTriggerSit = isSeat);
        }
    }

    /// <summary>Returns the local x positions at which an object can be centred on a brick, from left to right.</summary>
    /// <param name="pegPositions">Local x positions of the brick's pegs.</param>
    /// <param name="width">Width of the upper object, in pegs.</param>
    /// <param name="minConnectedFraction">Minimum fraction of the narrower object's pegs that must be connected.</param>
    static List<float> FindBrickCentres(IReadOnlyList<float> pegPositions, int width, float minConnectedFraction)
    {
        int minConnected = (int)MathF.Ceiling(Math.Min(width, pegPositions.Count) * minConnectedFraction);
        // Index of the lower peg below the left end of the upper object. Negative if the upper object sticks out to the left.
        int minLeftPegIndex = minConnected - width;
        int maxLeftPegIndex = pegPositions.Count - minConnected;
        List<float> centres = [];
        for (int i = minLeftPegIndex; i <= maxLeftPegIndex; i++) centres.Add(GetCentre(i));
        return centres;

        float GetCentre(int leftPegIndex) => pegPositions[0] + (leftPegIndex + (width - 1) / 2f) * Grid.PegSpacing;
    }

    /// <summary>Places a brick, figure or prop on top of another one, to set up the initial state of a scene.</summary>
    /// <param name="pegOffset">Horizontal distance from the centre of the lower object, in pegs.</param>
    public static BuildComponent PlaceOn(this BuildComponent component, BuildComponent below, float pegOffset = 0)
    {
        var variation = below.attachPointVariations.First(variation => variation.BaseTypeID == component.baseTypeID);
        float x = pegOffset * Grid.PegSpacing;
        var place = variation.BuildAttachPoints.MinBy(place => MathF.Abs(place.Transform.LocalPosition.X - x))!;
        place.attachedItem = (Component)component.Require<IAttachable>();
        component.Transform.SetParent(place.Transform, keepWorld: false);
        return component;
    }
}
