namespace Quillmark.JigsawPuzzle.Graphics;

/// <summary>Data types for cutting a picture into puzzle pieces.</summary>
public static class Provider
{
    /// <summary>Edge shape of a puzzle piece: a blank (In), flat (None) or a tab (Out).</summary>
    public enum ContactOrientation { In = -1, None = 0, Out = 1 }

    /// <summary>Specifies how a picture is cut into puzzle pieces.</summary>
    /// <param name="Contacts">Edge shapes of all pieces, by cell and then by direction.</param>
    /// <param name="PieceScale">Size of a cell, as a fraction of the picture.</param>
    /// <param name="OutterMasks">Possible outlines for the tabs.</param>
    /// <param name="InnerMasks">Possible outlines for the blanks.</param>
    public readonly record struct JigsawGraphicsDefinition(Dictionary<GridPoint, Dictionary<GridPoint, ContactOrientation>> Contacts,
        Texture MainTexture, Vector2 PieceScale, EdgeMask[] OutterMasks, EdgeMask[] InnerMasks);
}
