namespace Mobbi.TrainSetGo;

/// <summary>Marker component for the root object of a station.</summary>
public class TrainStation : Component;
