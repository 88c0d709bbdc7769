namespace Mobbi.AnimalNurturing;

/// <summary>Wishes of the pet, each of which a brick can grant. Ordered by room: kitchen, bathroom, bedroom.</summary>
public enum Wish
{
    Banana, Broccoli, Pear, Soup,
    Soap, Shower, Toilet, ToothBrush,
    Toy, Zzz,
}
