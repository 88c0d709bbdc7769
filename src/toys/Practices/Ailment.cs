namespace Toybox.Toys.Practices;

/// <summary>Ailment of a patient, and also the treatment that cures it.</summary>
public enum Ailment { Eyes, Nausea, Spots, Scrapes, Breaks }
