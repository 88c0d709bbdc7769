namespace Mobbi.TrainSetGo;

/// <summary>Wheels of the same size on a vehicle of the train.</summary>
public class SpinningWheels_TSG : SpinningWheels;
