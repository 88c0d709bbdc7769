namespace Mobbi;

/// <summary>Makes editor tools offer the components of the object as values for the field.</summary>
public class ComponentPopupAttribute : MobbiDrawableAttribute;
