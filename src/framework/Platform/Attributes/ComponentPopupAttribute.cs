namespace Mobbi;

/// <summary>Tools offer the components of the object to choose from.</summary>
public class ComponentPopupAttribute : MobbiDrawableAttribute;
