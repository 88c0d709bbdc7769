namespace Toybox.Toys.Practices;

/// <summary>Ailment of a patient. Also identifies the treatment that cures it.</summary>
public enum Ailment { Eyes, Nausea, Spots, Scrapes, Breaks }
