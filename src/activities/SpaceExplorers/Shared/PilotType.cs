namespace Mobbi.SpaceExplorers;

/// <summary>Astronauts who can fly in the shuttle.</summary>
public enum PilotType { Male, Female, Pug }
