namespace Mobbi.TrainSetGo;

/// <summary>Charger for the train. Can be plugged into the engine's socket or held by a figure.</summary>
public class Charger_TWSH : WashTool;
