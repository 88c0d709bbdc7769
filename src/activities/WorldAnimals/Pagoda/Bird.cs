namespace Mobbi.WorldAnimals;

/// <summary>Component for a bird in a matching game, and base class of the toucan on the beach (<see cref="CameoBird"/>).</summary>
public class Bird : MatchingGameProp;
