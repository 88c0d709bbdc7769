namespace Vantaro.Games;

/// <summary>Current player profile, or the reason why there is none.</summary>
public sealed record ProfileResult(Profile? CurrentProfile, ProfileError? Error = null);
