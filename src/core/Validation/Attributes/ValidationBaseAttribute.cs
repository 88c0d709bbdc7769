namespace Quillmark.AssetValidation.Attributes;

/// <summary>Marks a field whose value tools should check.</summary>
public abstract class ValidationBaseAttribute : Attribute;
