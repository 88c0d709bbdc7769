namespace Quillmark.AssetValidation.Attributes;

/// <summary>Base class for attributes that validate the value of a field.</summary>
public abstract class ValidationBaseAttribute : Attribute;
