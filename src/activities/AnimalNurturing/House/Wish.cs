namespace Mobbi.AnimalNurturing;

/// <summary>Wish of the pet, which a brick can grant. Ordered by room: kitchen, bathroom, bedroom.</summary>
public enum Wish
{
    Banana, Broccoli, Pear, Soup,
    Soap, Shower, Toilet, ToothBrush,
    Toy, Zzz,
}
