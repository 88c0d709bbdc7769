namespace Mobbi.CreativeBuilding.Models;

/// <summary>Kind of a <see cref="CutoutPiece"/>.</summary>
enum PieceKind
{
    /// <summary>Piece that is as deep as a brick, so that the brick's pegs can stand on it.</summary>
    Body,

    /// <summary>Layer of a limb behind the front of the body, or of a patch in front of it.</summary>
    Attachment,

    /// <summary>Thin shape on the surface of another piece.</summary>
    Print,

    Ball,
}
