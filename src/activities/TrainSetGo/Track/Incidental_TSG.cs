namespace Mobbi.TrainSetGo;

/// <summary>Something on the way that can hold the train.</summary>
public class Incidental_TSG : Component;
