namespace Mobbi.WorldAnimals;

/// <summary>Bird of the pairs game. Also the base class of the toucan on the beach (<see cref="CameoBird"/>).</summary>
public class Bird : MatchingGameProp;
