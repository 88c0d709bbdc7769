namespace Mobbi.WorldAnimals;

/// <summary>The turtle behind a door.</summary>
public sealed class Turtle : MatchingGameProp;
