namespace Mobbi;

/// <summary>Changes how tools show the field.</summary>
public abstract class MobbiDrawableAttribute : MobbiAttribute;
