namespace Mobbi.CreativeBuilding.Models;

/// <summary>Kind of a <see cref="CutoutPiece"/>, which determines its depth.</summary>
enum PieceKind
{
    /// <summary>Piece of the model's body, as deep as a brick, so that pegs fit on top.</summary>
    Body,

    /// <summary>
    /// Piece of a back part, such as an ear, or of a front part, such as a wheel. Stays whole when the model is cut into bricks.
    /// </summary>
    Attachment,

    /// <summary>Thin print on the surface of another piece, such as a spot or a stripe.</summary>
    Print,

    Ball,
}
