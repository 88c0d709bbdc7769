namespace Vantaro.Games;

/// <summary>Reason why no profile is available.</summary>
public sealed record ProfileError(string message);
