namespace Mobbi;

/// <summary>Makes editor tools show a drop-down list for the field, with the components of the object to which the field refers.</summary>
public class ComponentPopupAttribute : MobbiDrawableAttribute;
