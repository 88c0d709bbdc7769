namespace Mobbi;

/// <summary>Base class for field attributes that control how editor tools display the field.</summary>
public abstract class MobbiDrawableAttribute : MobbiAttribute;
