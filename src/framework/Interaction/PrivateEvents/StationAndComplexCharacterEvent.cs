namespace Mobbi.PrivateEvents;

/// <summary>Somebody has arrived at a station.</summary>
public delegate void StationAndComplexCharacterEvent(Station station, ComplexCharacter character);
