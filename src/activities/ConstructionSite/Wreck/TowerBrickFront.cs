namespace Mobbi.ConstructionSite;

/// <summary>Decoration on the front of a tower brick. A brick with a gable is the tower's roof.</summary>
enum TowerBrickFront { Plain, Windows, Clock, Gable }
