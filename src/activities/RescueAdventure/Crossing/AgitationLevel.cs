namespace Mobbi.RescueAdventure;

/// <summary>Impatience level of a waiting pedestrian or driver.</summary>
public enum AgitationLevel { Low, Medium, High }
