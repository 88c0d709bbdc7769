namespace Mobbi;

/// <summary>Shows a field in editor tools as a drop-down list of the components on the referenced object.</summary>
public class ComponentPopupAttribute : MobbiDrawableAttribute;
