namespace Quillmark.EditorTools;

/// <summary>Limits the objects that can be assigned to a reference field in a scene editor to one type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TypeRestrictedAttribute(Type restrictedType, bool allowSceneObjects) : Attribute
{
    public Type RestrictedType { get; } = restrictedType ?? throw new ArgumentNullException(nameof(restrictedType));

    /// <summary>Whether objects in the open scene can also be assigned to the field.</summary>
    public bool AllowSceneObjects => allowSceneObjects;
}
