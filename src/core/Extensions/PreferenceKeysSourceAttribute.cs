namespace Quillmark;

/// <summary>Marks a class that declares the keys of stored preferences, for tools that list them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PreferenceKeysSourceAttribute : Attribute;
