namespace Mobbi.Mazes;

/// <summary>Target tile of a maze.</summary>
public class MobbiTargetMazePiece : MobbiPathMazePiece;
