namespace Mobbi.SoundsOfSummer;

/// <summary>Component for a figure of the summer play set.</summary>
public class Tottle_SOSU : SkittishTottle;
