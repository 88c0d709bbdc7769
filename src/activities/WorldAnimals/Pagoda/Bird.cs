namespace Mobbi.WorldAnimals;

/// <summary>A bird behind a door, and the kin of the one on the beach.</summary>
public class Bird : MatchingGameProp;
