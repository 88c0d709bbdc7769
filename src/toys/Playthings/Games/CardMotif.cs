namespace Toybox.Toys.Playthings;

/// <summary>Symbol on a playing card, a sticker or a box.</summary>
public enum CardMotif
{
    Heart, Star, Flower, Moon, Drop, Sun,
}
