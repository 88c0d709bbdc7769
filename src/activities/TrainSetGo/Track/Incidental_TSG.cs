namespace Mobbi.TrainSetGo;

/// <summary>Base class for obstacles that can hold the train on the open line.</summary>
public class Incidental_TSG : Component;
