namespace Mobbi.TrainSetGo;

/// <summary>Hose of the water gun, or cable of the charger.</summary>
public class Hose_TWSH : BezierHose;
