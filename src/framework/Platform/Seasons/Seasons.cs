/// <summary>Seasons and holidays for which the app has special content.</summary>
public enum Seasons
{
    Normal = 0,
    ChineseNewYear = 1,
    Valentines = 2,
    Easter = 3,
    MayFlowers = 4,
    Summer = 5,
    Halloween = 6,
    Christmas = 7,
}
