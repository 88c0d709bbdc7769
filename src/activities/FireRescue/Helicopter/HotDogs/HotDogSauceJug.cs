namespace Mobbi.FireRescue;

/// <summary>Sauce bottle of the hot-dog stand, which the player can drag.</summary>
public sealed class HotDogSauceJug : BaseProp;
