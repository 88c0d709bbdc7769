namespace Mobbi.TrainSetGo;

/// <summary>Plug that charges the train. It fits into the train's socket and into a figure's hand.</summary>
public class Charger_TWSH : WashTool;
