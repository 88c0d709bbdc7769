namespace Mobbi;

/// <summary>Base class for attributes that change how editor tools display a field.</summary>
public abstract class MobbiDrawableAttribute : MobbiAttribute;
