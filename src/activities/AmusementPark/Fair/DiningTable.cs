namespace Mobbi.AmusementPark;

/// <summary>Where customers sit down with what they have bought.</summary>
sealed class DiningTable : Station;
