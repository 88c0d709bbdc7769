using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;

namespace Toybox.Toys.Building;

/// <summary>Lets bricks, persons and things stand and sit on each other in a building area.</summary>
public static class Stacking
{
    // How many pegs each kind covers.
    static readonly (BaseType Kind, int Wide)[] pegCounts =
        [(BaseType.Misc, 1), (BaseType.One, 1), (BaseType.Two, 2), (BaseType.Three_L, 3), (BaseType.Four, 4), (BaseType.Five_L, 5),
            (BaseType.Six, 6)];

    // Who sits lets the legs hang down in front.
    const float SeatOffset = -.42f;

    public static BaseType GetBaseType(this BrickShape shape) =>
        shape.Holes.Count == 2 && shape.Size.X > 2 * Grid.PegSpacing
            ? BaseType.Arch : pegCounts.First(kind => kind.Wide == shape.Holes.Count && kind.Kind != BaseType.Misc).Kind;

    /// <summary>All places on top of a brick, for each kind of piece.</summary>
    public static List<AttachPointVariation> AddAttachPoints(this SceneObject sceneObject, BrickShape shape) =>
        sceneObject.AddAttachPoints<BuildAttachPoint>(shape);

    /// <inheritdoc cref="AddAttachPoints(SceneObject, BrickShape)"/>
    /// <param name="min">How much of the smaller one has to hold; the rest may stick out beyond the ends.</param>
    public static List<AttachPointVariation> AddAttachPoints<TPoint>(this SceneObject sceneObject, BrickShape shape, float min = .5f)
        where TPoint : BuildAttachPoint, new()
    {
        var pegs = shape.Pegs;
        if (pegs.Count == 0) return [];
        var places = new List<AttachPointVariation>();
        foreach (var (kind, width) in pegCounts)
        {
            int needed = (int)MathF.Ceiling(Math.Min(width, pegs.Count) * min);
            Offer(kind, Enumerable.Range(needed - width, pegs.Count + width - 2 * needed + 1)
                .Select(first => pegs[0] + (first + (width - 1) / 2f) * Grid.PegSpacing));
        }
        // A bridge needs a foot on it.
        const float Foot = 1.5f * Grid.PegSpacing;
        Offer(BaseType.Arch, pegs.SelectMany(peg => new[] { peg - Foot, peg + Foot }).Distinct());
        Offer(BaseType.Tottle, pegs.Count < 2 ? pegs : pegs.Zip(pegs.Skip(1), (one, next) => (one + next) / 2));
        return places;

        void Offer(BaseType kind, IEnumerable<float> middles) => places.Add(new()
        {
            BaseTypeID = kind, Name = kind.ToString(),
            BuildAttachPoints = [.. middles.Select(x =>
            {
                bool isSeat = kind == BaseType.Tottle;
                var place = sceneObject.AddChild($"{kind} place", new(x, shape.Height, isSeat ? SeatOffset : 0),
                    new(0, isSeat ? 180 : 0, 0));
                return (BuildAttachPoint)place.Add<TPoint>(point => point.shouldTriggerSit = isSeat);
            })],
        });
    }

    /// <summary>Lets a piece stand on another one from the beginning.</summary>
    /// <param name="pegs">Where, from the middle of the lower one.</param>
    public static BuildComponent StandOn(this BuildComponent piece, BuildComponent below, float pegs = 0)
    {
        var place = below.attachPointVariations.First(places => places.BaseTypeID == piece.baseTypeID).BuildAttachPoints
            .MinBy(place => MathF.Abs(place.Transform.LocalPosition.X - pegs * Grid.PegSpacing))!;
        place.attachedItem = (Component)piece.Require<IAttachable>();
        piece.Transform.SetParent(place.Transform, keepWorld: false);
        return piece;
    }

    /// <summary>A person who sits on bricks and holds what belongs to the building area.</summary>
    /// <param name="depth">Where fingers carry it.</param>
    public static BuildComponentTottle WithStacking(this SceneObject person, float depth) =>
        person.WithStacking<BrickBuildingTottle, BuildComponentTottle>(depth);

    /// <inheritdoc cref="WithStacking(SceneObject, float)"/>
    public static TPiece WithStacking<TFigure, TPiece>(this SceneObject person, float depth)
        where TFigure : BrickBuildingTottle, new() where TPiece : BuildComponentTottle, new()
    {
        const float Half = .5f, Height = 1.9f;
        person.Add<PhysicsBody>(body => (body.IsDynamic, body.FrozenAxes) = (false, Axes.Depth | Axes.TurnZ));
        person.Add<Silhouette>(side => side.Corners = [new(-Half, 0), new(Half, 0), new(Half, Height), new(-Half, Height)]);
        var piece = person.Add<TPiece>(piece => piece.baseTypeID = BaseType.Tottle);
        var figure = person.WithFigure<TFigure>(figure => figure.draggingPlane = new(0, 0, depth));
        figure.propHoldPointVariations.Add(new() { Name = "All", PropHoldPoints = person.GetAllBelow<PropHoldPoint>(inactive: true) });
        return piece;
    }
}
