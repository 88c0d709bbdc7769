namespace Quillmark.JigsawPuzzle.Graphics;

/// <summary>Data types shared by the classes that cut a picture into puzzle pieces.</summary>
public static class Provider
{
    /// <summary>Shape of a puzzle piece's edge: a blank (In), flat (None) or a tab (Out).</summary>
    public enum ContactOrientation { In = -1, None = 0, Out = 1 }

    /// <summary>Definition of how a picture is cut into puzzle pieces.</summary>
    /// <param name="Contacts">Edge shape for each side of each cell.</param>
    /// <param name="PieceScale">Size of a cell, as a fraction of the picture.</param>
    /// <param name="OutterMasks">Possible outlines of the tabs.</param>
    /// <param name="InnerMasks">Possible outlines of the blanks.</param>
    public readonly record struct JigsawGraphicsDefinition(Dictionary<GridPoint, Dictionary<GridPoint, ContactOrientation>> Contacts,
        Texture MainTexture, Vector2 PieceScale, EdgeMask[] OutterMasks, EdgeMask[] InnerMasks);
}
