namespace Toybox.Toys.Practices;

/// <summary>Ailment of a patient. The same value identifies the treatment that cures it.</summary>
public enum Ailment { Eyes, Nausea, Spots, Scrapes, Breaks }
