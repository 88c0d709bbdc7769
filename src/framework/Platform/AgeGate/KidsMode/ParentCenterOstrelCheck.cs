namespace Mobbi.Ostrel;

/// <summary>Marks the parents' area for devices with a mode for children.</summary>
public class ParentCenterOstrelCheck : Component;
