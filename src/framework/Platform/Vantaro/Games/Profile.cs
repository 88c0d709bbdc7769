namespace Vantaro.Games;

/// <summary>The player's profile on the platform.</summary>
/// <param name="PreferredLanguage">Language code as used by the platform, such as "de" or "pt-BR".</param>
public sealed record Profile(string PreferredLanguage);
