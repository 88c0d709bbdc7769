using Mobbi.Props;

namespace Mobbi.TrainSetGo;

public class WobblingTowerProp : BaseProp;
