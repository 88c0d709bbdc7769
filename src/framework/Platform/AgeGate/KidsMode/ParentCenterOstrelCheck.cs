namespace Mobbi.Ostrel;

/// <summary>Marks the area for parents on devices with a mode for children.</summary>
public class ParentCenterOstrelCheck : Component;
