namespace Mobbi.TrainSetGo;

/// <summary>Hose of the water gun, or cable of the charging plug.</summary>
public class Hose_TWSH : BezierHose;
