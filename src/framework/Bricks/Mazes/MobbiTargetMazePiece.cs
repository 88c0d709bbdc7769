namespace Mobbi.Mazes;

/// <summary>Tile of a maze that the player has to reach.</summary>
public class MobbiTargetMazePiece : MobbiPathMazePiece;
