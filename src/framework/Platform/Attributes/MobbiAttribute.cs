namespace Mobbi;

/// <summary>Says something about a field to the tools that show and check it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class MobbiAttribute : Attribute;
