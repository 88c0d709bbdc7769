namespace Quillmark.EditorTools;

/// <summary>Restricts a reference field to objects of one type. Used by scene editors.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TypeRestrictedAttribute(Type restrictedType, bool allowSceneObjects) : Attribute
{
    public Type RestrictedType { get; } = restrictedType ?? throw new ArgumentNullException(nameof(restrictedType));

    /// <summary>Whether the restricted field may also refer to objects in the open scene.</summary>
    public bool AllowSceneObjects => allowSceneObjects;
}
