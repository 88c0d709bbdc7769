namespace Mobbi.RescueAdventure;

/// <summary>How little patience is left of somebody who waits.</summary>
public enum AgitationLevel { Low, Medium, High }
