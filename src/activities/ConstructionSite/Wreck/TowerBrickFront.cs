namespace Mobbi.ConstructionSite;

/// <summary>What the front of a tower brick shows. A brick with a gable is the roof of the tower.</summary>
enum TowerBrickFront { Plain, Windows, Clock, Gable }
