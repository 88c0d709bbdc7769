namespace Mobbi.TrainSetGo;

/// <summary>Component for the hose of the water gun, or the cable of the charger.</summary>
public class Hose_TWSH : BezierHose;
