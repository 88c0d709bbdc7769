namespace Mobbi.TrainSetGo;

/// <summary>What rolls behind the engine.</summary>
public class Carriage : Component;
