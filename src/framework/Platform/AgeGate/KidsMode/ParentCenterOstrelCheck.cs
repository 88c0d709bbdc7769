namespace Mobbi.Ostrel;

/// <summary>Marker component for the parents' area on devices with a kids mode. Has no effect.</summary>
public class ParentCenterOstrelCheck : Component;
