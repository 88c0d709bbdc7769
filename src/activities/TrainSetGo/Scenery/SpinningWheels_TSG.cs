namespace Mobbi.TrainSetGo;

/// <summary>Spins the wheels of one size on a train cart while the train moves.</summary>
public class SpinningWheels_TSG : SpinningWheels;
