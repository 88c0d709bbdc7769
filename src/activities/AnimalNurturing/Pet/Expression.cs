namespace Mobbi.AnimalNurturing;

/// <summary>Printed facial expressions of the pets, in the order of their sprite sheet.</summary>
public enum Expression { Happy, Grumpy, Unimpressed, Crying, Nauseous, Uncomfortable, Sleeping }
