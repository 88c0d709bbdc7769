namespace Mobbi.SpaceExplorers;

/// <summary>Type of cargo item that the shuttle can carry and lose.</summary>
public enum CargoType { Brush, Camera, Cupcakes, Extinguisher, Guitar, Hotdog, Hotsauce, Radio, Suitcase, Teddy, Wrench, Fuel }
