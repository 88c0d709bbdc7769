namespace Mobbi.WorldAnimals;

/// <summary>Bird in the matching game, and base class of the toucan on the beach (<see cref="CameoBird"/>).</summary>
public class Bird : MatchingGameProp;
