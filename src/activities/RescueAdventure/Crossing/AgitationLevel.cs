namespace Mobbi.RescueAdventure;

/// <summary>Levels of impatience of a waiting pedestrian or driver.</summary>
public enum AgitationLevel { Low, Medium, High }
