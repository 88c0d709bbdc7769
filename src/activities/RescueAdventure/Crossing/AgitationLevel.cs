namespace Mobbi.RescueAdventure;

/// <summary>Impatience of a waiting pedestrian or driver.</summary>
public enum AgitationLevel { Low, Medium, High }
