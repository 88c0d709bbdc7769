namespace Mobbi.FireRescue;

/// <summary>Draggable sauce bottle of the hot-dog stand.</summary>
public sealed class HotDogSauceJug : BaseProp;
