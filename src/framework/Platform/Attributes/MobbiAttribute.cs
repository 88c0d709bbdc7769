namespace Mobbi;

/// <summary>Base class for field attributes that control how editor tools display or validate the field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class MobbiAttribute : Attribute;
