namespace Mobbi.AnimalNurturing;

/// <summary>The printed faces of the pets, in the order of their sheet.</summary>
public enum Expression { Happy, Grumpy, Unimpressed, Crying, Nauseous, Uncomfortable, Sleeping }
