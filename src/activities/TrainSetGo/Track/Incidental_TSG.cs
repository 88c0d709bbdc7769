namespace Mobbi.TrainSetGo;

/// <summary>Base class for obstacles that can stop the train between stations.</summary>
public class Incidental_TSG : Component;
