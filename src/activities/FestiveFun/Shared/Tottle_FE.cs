namespace Mobbi.FestiveFun;

/// <summary>Somebody at the feast.</summary>
public class Tottle_FE : SkittishTottle;
