namespace Mobbi.AnimalNurturing;

/// <summary>Things that the pet can wish for. Each is granted by a brick. They are ordered by room: kitchen, bathroom, bedroom.</summary>
public enum Wish
{
    Banana, Broccoli, Pear, Soup,
    Soap, Shower, Toilet, ToothBrush,
    Toy, Zzz,
}
