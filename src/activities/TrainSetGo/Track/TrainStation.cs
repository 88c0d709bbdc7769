namespace Mobbi.TrainSetGo;

/// <summary>Marks the root object of a station.</summary>
public class TrainStation : Component;
