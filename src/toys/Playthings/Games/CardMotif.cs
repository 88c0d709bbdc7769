namespace Toybox.Toys.Playthings;

/// <summary>Symbol on a playing card, sticker or box.</summary>
public enum CardMotif
{
    Heart, Star, Flower, Moon, Drop, Sun,
}
