namespace Quillmark.AssetValidation.Attributes;

/// <summary>The field's value must have this interface.</summary>
public sealed class ImplementsAttribute(Type interfaceType) : ValidationBaseAttribute
{
    public readonly Type interfaceType = interfaceType;
}
