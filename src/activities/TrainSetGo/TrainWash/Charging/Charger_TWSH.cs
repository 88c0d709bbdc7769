namespace Mobbi.TrainSetGo;

/// <summary>Charging plug, which can be attached to the train's socket and to a figure's hand.</summary>
public class Charger_TWSH : WashTool;
