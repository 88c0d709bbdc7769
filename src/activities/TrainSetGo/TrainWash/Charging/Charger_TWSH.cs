namespace Mobbi.TrainSetGo;

/// <summary>The plug. It fits into the train's socket, and into a hand.</summary>
public class Charger_TWSH : WashTool;
