namespace Quillmark.EditorTools;

/// <summary>Tells scene editors that a reference field accepts only objects of one type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TypeRestrictedAttribute(Type restrictedType, bool allowSceneObjects) : Attribute
{
    public Type RestrictedType { get; } = restrictedType ?? throw new ArgumentNullException(nameof(restrictedType));

    /// <summary>Whether the field may also refer to objects in the open scene.</summary>
    public bool AllowSceneObjects => allowSceneObjects;
}
