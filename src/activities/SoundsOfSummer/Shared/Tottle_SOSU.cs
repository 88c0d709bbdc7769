namespace Mobbi.SoundsOfSummer;

/// <summary>Component for a figure of the summer music play set.</summary>
public class Tottle_SOSU : SkittishTottle;
