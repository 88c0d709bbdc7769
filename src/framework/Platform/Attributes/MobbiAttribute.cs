namespace Mobbi;

/// <summary>Base class for attributes that tell editor tools how to display or validate a field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class MobbiAttribute : Attribute;
