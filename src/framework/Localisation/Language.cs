namespace Mobbi;

/// <summary>Language supported by the app.</summary>
/// <param name="Name">English name, as used in translation keys, sounds and file names, such as "Portuguese_BR".</param>
/// <param name="Code">IETF language tag, such as "pt-BR".</param>
public readonly record struct Language(string Name, string Code);
