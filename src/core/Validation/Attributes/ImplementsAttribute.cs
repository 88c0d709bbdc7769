namespace Quillmark.AssetValidation.Attributes;

/// <summary>Validation rule that requires the value of a field to implement an interface.</summary>
public sealed class ImplementsAttribute(Type interfaceType) : ValidationBaseAttribute
{
    public readonly Type interfaceType = interfaceType;
}
