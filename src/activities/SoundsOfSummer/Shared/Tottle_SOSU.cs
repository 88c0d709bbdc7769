namespace Mobbi.SoundsOfSummer;

/// <summary>Figure of the summer play set.</summary>
public class Tottle_SOSU : SkittishTottle;
