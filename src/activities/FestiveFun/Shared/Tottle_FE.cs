namespace Mobbi.FestiveFun;

/// <summary>Figure in the festive scenes.</summary>
public class Tottle_FE : SkittishTottle;
