namespace Mobbi.TrainSetGo;

/// <summary>Hose of the water gun, or cable of the plug.</summary>
public class Hose_TWSH : BezierHose;
