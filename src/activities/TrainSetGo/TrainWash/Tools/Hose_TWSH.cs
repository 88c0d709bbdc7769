namespace Mobbi.TrainSetGo;

/// <summary>The hose of the water gun, and the cable of the plug.</summary>
public class Hose_TWSH : BezierHose;
