namespace Mobbi.RescueAdventure;

/// <summary>Places in the police station to which characters snap when they are dragged there: the jail cell and the toilet.</summary>
sealed record PoliceStationPegs(Jail Jail, BaseSnapPeg Toilet);
