namespace Mobbi;

/// <summary>Marks a text that names a sound of a play set.</summary>
/// <param name="audioClass">Whose constants say which sounds there are.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AudioIdAttribute(Type audioClass) : Attribute
{
    public Type AudioClass { get; set; } = audioClass;
}
