namespace Toybox.Toys.Practices;

/// <summary>What is wrong with a patient, and also the item that cures it.</summary>
public enum Ailment { Eyes, Nausea, Spots, Scrapes, Breaks }
