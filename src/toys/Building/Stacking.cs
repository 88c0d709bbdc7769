using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;

namespace Toybox.Toys.Building;

/// <summary>Extension methods for stacking bricks, figures and props in a building area.</summary>
public static class Stacking
{
    /// <summary>Width of each brick type, in pegs.</summary>
    internal static readonly (BaseType Type, int Width)[] BrickWidths =
        [(BaseType.One, 1), (BaseType.Two, 2), (BaseType.Three_L, 3), (BaseType.Four, 4), (BaseType.Five_L, 5), (BaseType.Six, 6)];

    public static BaseType GetBaseType(this BrickShape shape) =>
        shape.IsArch ? BaseType.Arch : BrickWidths.First(kind => kind.Width == shape.Width).Type;

    /// <summary>Adds attach points to the top of a brick, for every type of brick, figure and prop that can be stacked on it.</summary>
    public static List<AttachPointVariation> AddAttachPoints(this SceneObject sceneObject, BrickShape shape) =>
        sceneObject.AddAttachPoints<BuildAttachPoint>(shape);

    /// <summary>
    /// Adds attach points of a custom type to the top of a brick, for every type of brick, figure and prop that can be stacked on it.
    /// </summary>
    /// <param name="minConnectedFraction">Minimum fraction of pegs that must connect, out of those of the narrower object. The rest of the
    /// upper object can overhang.</param>
    public static List<AttachPointVariation> AddAttachPoints<TPoint>(this SceneObject sceneObject, BrickShape shape,
        float minConnectedFraction = .5f)
        where TPoint : BuildAttachPoint, new() => new AttachPointBuilder<TPoint>(sceneObject, shape, minConnectedFraction).AddAll();

    /// <summary>Stacks a brick, figure or prop on another object, without an animation. Use it to set up a scene.</summary>
    /// <param name="pegOffset">Horizontal offset from the centre of the lower object, in pegs.</param>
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
