namespace Mobbi.Mazes;

/// <summary>Wall tile of a maze.</summary>
public class MobbiWallMazePiece : MobbiMazePiece;
