namespace Mobbi.RescueAdventure;

/// <summary>Places in the police station that dragged characters snap to: the jail cell and the toilet.</summary>
sealed record PoliceStationPegs(Jail Jail, BaseSnapPeg Toilet);
