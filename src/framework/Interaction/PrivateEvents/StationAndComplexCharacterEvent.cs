namespace Mobbi.PrivateEvents;

/// <summary>Handler called when a character has arrived at a station.</summary>
public delegate void StationAndComplexCharacterEvent(Station station, ComplexCharacter character);
