namespace Quillmark.AssetValidation.Attributes;

/// <summary>Base class for attributes that mark a field whose value tools should validate.</summary>
public abstract class ValidationBaseAttribute : Attribute;
