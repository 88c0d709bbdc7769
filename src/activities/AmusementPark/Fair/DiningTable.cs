namespace Mobbi.AmusementPark;

/// <summary>Table at the fair, at which visitors sit down with their food.</summary>
sealed class DiningTable : Station;
