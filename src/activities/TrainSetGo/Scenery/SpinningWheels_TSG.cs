namespace Mobbi.TrainSetGo;

/// <summary>The wheels of one size on a vehicle of the train.</summary>
public class SpinningWheels_TSG : SpinningWheels;
