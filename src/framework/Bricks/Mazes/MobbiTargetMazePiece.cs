namespace Mobbi.Mazes;

/// <summary>Target tile of a maze, which the player's maze piece must reach.</summary>
public class MobbiTargetMazePiece : MobbiPathMazePiece;
