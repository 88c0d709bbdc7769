using Mobbi.Props;

namespace Mobbi.FireRescue;

/// <summary>Sauce, to be dragged about.</summary>
public sealed class HotDogSauceJug : BaseProp;
