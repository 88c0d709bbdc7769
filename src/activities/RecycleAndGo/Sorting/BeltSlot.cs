namespace Mobbi.RecycleAndGo;

/// <summary>An attach point on a conveyor belt, which moves with the belt.</summary>
public sealed class BeltSlot : AttachPoint;
