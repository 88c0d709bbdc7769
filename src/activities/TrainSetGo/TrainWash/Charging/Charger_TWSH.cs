namespace Mobbi.TrainSetGo;

/// <summary>Component for a charging plug, which can be attached to the train's socket and to a figure's hand.</summary>
public class Charger_TWSH : WashTool;
