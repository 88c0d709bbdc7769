namespace Vantaro.Games;

public sealed record ProfileError(string message);
