namespace Vantaro.Games;

/// <summary>Who plays.</summary>
/// <param name="PreferredLanguage">The platform's code of a language, such as "de" or "pt-BR".</param>
public sealed record Profile(string PreferredLanguage);
