namespace Mobbi;

/// <summary>Marks a string field or property that holds a sound ID.</summary>
/// <param name="audioClass">Class whose constants are the valid sound IDs.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AudioIdAttribute(Type audioClass) : Attribute
{
    public Type AudioClass { get; set; } = audioClass;
}
