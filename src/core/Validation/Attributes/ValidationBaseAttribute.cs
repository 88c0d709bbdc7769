namespace Quillmark.AssetValidation.Attributes;

/// <summary>Base class for attributes that define a validation rule for the value of a field.</summary>
public abstract class ValidationBaseAttribute : Attribute;
