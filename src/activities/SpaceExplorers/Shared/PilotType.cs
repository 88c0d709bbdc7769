namespace Mobbi.SpaceExplorers;

/// <summary>The three who fly.</summary>
public enum PilotType { Male, Female, Pug }
