using Mobbi.Props;

namespace Mobbi.TrainSetGo;

public class Charger_TWSH : BaseProp;
