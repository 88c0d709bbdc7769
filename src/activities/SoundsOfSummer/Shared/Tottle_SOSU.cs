namespace Mobbi.SoundsOfSummer;

/// <summary>Somebody who spends the summer here.</summary>
public class Tottle_SOSU : SkittishTottle;
