namespace Mobbi.PrivateEvents;

/// <summary>Handles the arrival of a character at a station.</summary>
public delegate void StationAndComplexCharacterEvent(Station station, ComplexCharacter character);
