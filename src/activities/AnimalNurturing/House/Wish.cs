namespace Mobbi.AnimalNurturing;

/// <summary>What the pet can wish for. Each has a brick that grants it; those of a room stand together.</summary>
public enum Wish
{
    Banana, Broccoli, Pear, Soup,
    Soap, Shower, Toilet, ToothBrush,
    Toy, Zzz,
}
