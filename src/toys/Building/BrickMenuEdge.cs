using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Screen edge along which a <see cref="BrickMenu"/> is placed and scrolled.</summary>
/// <param name="Outward">Direction from the centre of the screen to the edge.</param>
/// <param name="ScrollStart">Anchor of the menu's content, at the end with the first brick.</param>
/// <param name="DragOutDirection">Drag direction that pulls a brick out of the menu.</param>
sealed record BrickMenuEdge(Vector2 Outward, Vector2 ScrollStart, DragOutController.DragOutDir DragOutDirection)
{
    public static readonly BrickMenuEdge Top = new(Vector2.UnitY, new(0, .5f), DragOutController.DragOutDir.Down);
    public static readonly BrickMenuEdge Right = new(Vector2.UnitX, new(.5f, 1), DragOutController.DragOutDir.Left);

    public bool IsVertical => Outward.Y == 0;

    /// <summary>Anchor at the middle of the screen edge.</summary>
    public Vector2 OuterAnchor => new Vector2(.5f) + Outward / 2;

    /// <summary>Anchor at the middle of the menu's inner side, facing the centre of the screen.</summary>
    public Vector2 InnerAnchor => new Vector2(.5f) - Outward / 2;
}
