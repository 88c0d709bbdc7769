namespace Mobbi.FestiveFun;

/// <summary>Figure in the festive scenes, and base class for the singers and Santa.</summary>
public class Tottle_FE : SkittishTottle;
