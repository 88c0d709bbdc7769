namespace Mobbi.Mazes;

/// <summary>A tile that stops the player.</summary>
public class MobbiWallMazePiece : MobbiMazePiece;
