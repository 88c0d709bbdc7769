namespace Mobbi.TrainSetGo;

/// <summary>Marks the object of a station.</summary>
public class TrainStation : Component;
