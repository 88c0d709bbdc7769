namespace Mobbi.TrainSetGo;

/// <summary>Marks a carriage of the train.</summary>
public class Carriage : Component;
