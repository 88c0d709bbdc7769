namespace Mobbi.RescueAdventure;

/// <summary>Places in the police station to which characters can snap: the jail with its cell, and the toilet.</summary>
sealed record PoliceStationPegs(Jail Jail, BaseSnapPeg Toilet);
