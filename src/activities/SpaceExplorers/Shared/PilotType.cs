namespace Mobbi.SpaceExplorers;

/// <summary>Type of astronaut in the shuttle's crew.</summary>
public enum PilotType { Male, Female, Pug }
