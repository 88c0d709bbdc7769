namespace Quillmark.JigsawPuzzle.Graphics;

/// <summary>What the graphics and those who cut pieces for them tell each other.</summary>
public static class Provider
{
    /// <summary>The shape of an edge: a blank, flat, or a tab.</summary>
    public enum ContactOrientation { In = -1, None = 0, Out = 1 }

    /// <param name="Contacts">For each cell, the shape of each side.</param>
    /// <param name="PieceScale">A cell's share of the picture.</param>
    public readonly record struct JigsawGraphicsDefinition(Dictionary<GridPoint, Dictionary<GridPoint, ContactOrientation>> Contacts,
        Texture MainTexture, Vector2 PieceScale, EdgeMask[] OutterMasks, EdgeMask[] InnerMasks);
}
