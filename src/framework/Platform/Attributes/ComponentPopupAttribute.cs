namespace Mobbi;

/// <summary>Makes editor tools show a field as a drop-down list of the components on the referenced object.</summary>
public class ComponentPopupAttribute : MobbiDrawableAttribute;
