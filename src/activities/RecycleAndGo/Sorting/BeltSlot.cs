namespace Mobbi.RecycleAndGo;

/// <summary>Attach point for a bag or a figure on a conveyor belt. It moves with the belt.</summary>
public sealed class BeltSlot : AttachPoint;
