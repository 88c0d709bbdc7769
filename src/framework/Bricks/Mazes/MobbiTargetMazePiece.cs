namespace Mobbi.Mazes;

/// <summary>The tile where the way ends.</summary>
public class MobbiTargetMazePiece : MobbiPathMazePiece;
