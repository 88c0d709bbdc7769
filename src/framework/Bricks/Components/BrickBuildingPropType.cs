namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Types of props that figures can hold in a building area.</summary>
public enum BrickBuildingPropType
{
    None = 0,
    Hotdog = 1,
    Cake = 2,
    PinkCupcake = 3,
    Watermelon = 4,
    Camera = 5,
    Balloon = 6,
    Wand = 7,
    WateringCan = 8,
    Guitar = 9,
    SpellBook = 10,
    Pumpkin = 11,
    Present = 12,
    Bear = 13,
    Milkshake = 14,
    Suitcase = 15,
}
