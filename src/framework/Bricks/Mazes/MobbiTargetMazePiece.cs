namespace Mobbi.Mazes;

/// <summary>Goal tile of a maze, which the player's piece must reach.</summary>
public class MobbiTargetMazePiece : MobbiPathMazePiece;
