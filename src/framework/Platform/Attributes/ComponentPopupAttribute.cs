namespace Mobbi;

/// <summary>Makes editor tools offer the components on the field's object as its possible values.</summary>
public class ComponentPopupAttribute : MobbiDrawableAttribute;
