using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;

namespace Toybox.Toys.Building;

/// <summary>Extension methods that make figures stackable: they can sit on bricks and hold props in a building area.</summary>
public static class StackableFigures
{
    /// <summary>Makes a figure stackable, so that it can sit on bricks and hold props in a building area.</summary>
    /// <param name="depth">Z coordinate of the plane in which the figure is dragged, in world space.</param>
    public static BuildComponentTottle MakeStackable(this SceneObject person, float depth) =>
        person.MakeStackable<BrickBuildingTottle, BuildComponentTottle>(depth);

    /// <summary>
    /// Makes a figure stackable with custom component types, so that it can sit on bricks and hold props in a building area.
    /// </summary>
    /// <param name="depth">Z coordinate of the plane in which the figure is dragged, in world space.</param>
    public static TPiece MakeStackable<TFigure, TPiece>(this SceneObject person, float depth)
        where TFigure : BrickBuildingTottle, new() where TPiece : BuildComponentTottle, new()
    {
        const float HalfWidth = .5f, Height = 1.9f;
        person.Add<PhysicsBody>(body =>
        {
            body.IsDynamic = false;
            body.FrozenAxes = Axes.OutOfPlane | Axes.RotateZ;
        });
        person.Add<Silhouette>(side => side.Corners =
            [new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, Height), new(-HalfWidth, Height)]);
        var piece = person.Add<TPiece>(piece => piece.baseTypeID = BaseType.Tottle);
        var figure = person.AddFigure<TFigure>(figure => figure.draggingPlane = new(0, 0, depth));
        figure.propHoldPointVariations.Add(new() { Name = "All",
            PropHoldPoints = person.GetAllInChildren<PropHoldPoint>(includeInactive: true) });
        return piece;
    }
}
