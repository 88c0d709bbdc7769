namespace Mobbi.TrainSetGo;

/// <summary>Marker component for a carriage of the train.</summary>
public class Carriage : Component;
