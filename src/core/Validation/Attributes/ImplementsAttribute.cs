namespace Quillmark.AssetValidation.Attributes;

/// <summary>Validation rule that requires a field's value to implement an interface.</summary>
public sealed class ImplementsAttribute(Type interfaceType) : ValidationBaseAttribute
{
    public readonly Type interfaceType = interfaceType;
}
