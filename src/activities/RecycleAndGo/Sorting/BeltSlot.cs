namespace Mobbi.RecycleAndGo;

/// <summary>A place on a belt, which it travels with.</summary>
public sealed class BeltSlot : AttachPoint;
