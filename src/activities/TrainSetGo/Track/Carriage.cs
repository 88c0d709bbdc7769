namespace Mobbi.TrainSetGo;

/// <summary>Marker component for the carriages of the train.</summary>
public class Carriage : Component;
