namespace Mobbi;

/// <summary>A language that the app speaks.</summary>
/// <param name="Name">In English, as terms, sounds and files know it: "Portuguese_BR".</param>
/// <param name="Code">As systems know it: "pt-BR".</param>
public readonly record struct Language(string Name, string Code);
