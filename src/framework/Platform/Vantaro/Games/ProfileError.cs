namespace Vantaro.Games;

/// <summary>Reason why the platform provides no player profile.</summary>
public sealed record ProfileError(string message);
