namespace Vantaro.Games;

/// <summary>Reason why the platform could not provide a player profile.</summary>
public sealed record ProfileError(string message);
