namespace Quillmark.AssetValidation.Attributes;

/// <summary>Requires that the value of a field implements an interface.</summary>
public sealed class ImplementsAttribute(Type interfaceType) : ValidationBaseAttribute
{
    public readonly Type interfaceType = interfaceType;
}
