namespace Quillmark.EditorTools;

/// <summary>Tells editors that a reference takes only objects of one type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TypeRestrictedAttribute(Type restrictedType, bool allowSceneObjects) : Attribute
{
    public Type RestrictedType { get; } = restrictedType ?? throw new ArgumentNullException(nameof(restrictedType));

    /// <summary>Whether objects of the open scene will do too.</summary>
    public bool AllowSceneObjects => allowSceneObjects;
}
