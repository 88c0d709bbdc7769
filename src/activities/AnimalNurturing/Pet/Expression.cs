namespace Mobbi.AnimalNurturing;

/// <summary>Facial expressions of the pets, in the order of the cells in their sprite sheet.</summary>
public enum Expression { Happy, Grumpy, Unimpressed, Crying, Nauseous, Uncomfortable, Sleeping }
