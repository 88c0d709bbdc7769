namespace Vantaro.Games;

/// <summary>Profile of the player.</summary>
/// <param name="PreferredLanguage">Language code of the platform, such as "de" or "pt-BR".</param>
public sealed record Profile(string PreferredLanguage);
