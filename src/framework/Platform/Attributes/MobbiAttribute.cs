namespace Mobbi;

/// <summary>Base class for attributes that determine how editor tools display or validate a field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class MobbiAttribute : Attribute;
