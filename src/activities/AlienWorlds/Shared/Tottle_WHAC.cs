namespace Mobbi.SpaceShuttle;

/// <summary>One of the two who watch aliens by day and stars by night.</summary>
public sealed class Tottle_WHAC : SkittishTottle;
