namespace Mobbi.SoundsOfSummer;

/// <summary>Figure in the SoundsOfSummer play set.</summary>
public class Tottle_SOSU : SkittishTottle;
