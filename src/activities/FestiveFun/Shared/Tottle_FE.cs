namespace Mobbi.FestiveFun;

/// <summary>Figure in the winter holiday play set, and base class for the singers and Santa.</summary>
public class Tottle_FE : SkittishTottle;
