namespace Mobbi.RecycleAndGo;

/// <summary>Attach point on a conveyor belt for a bag or a figure. Moves with the belt.</summary>
public sealed class BeltSlot : AttachPoint;
