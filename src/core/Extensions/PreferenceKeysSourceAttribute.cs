namespace Quillmark;

/// <summary>Marks a class that declares preference keys, so that tools can list them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PreferenceKeysSourceAttribute : Attribute;
