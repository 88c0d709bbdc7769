namespace Mobbi.AmusementPark;

/// <summary>Table at the fair, where visitors sit down with their food.</summary>
sealed class DiningTable : Station;
