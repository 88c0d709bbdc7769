namespace Vantaro.Games;

/// <summary>Profile of the player on the platform.</summary>
/// <param name="PreferredLanguage">Language code of the platform, such as "de" or "pt-BR".</param>
public sealed record Profile(string PreferredLanguage);
