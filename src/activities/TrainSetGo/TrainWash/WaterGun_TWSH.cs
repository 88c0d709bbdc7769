using Mobbi.Props;

namespace Mobbi.TrainSetGo;

public class WaterGun_TWSH : BaseProp;
