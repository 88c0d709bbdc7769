namespace Toybox.Examples.Shelves;

/// <summary>Registers the gallery pages of small models, such as furniture, food and tools, by theme.</summary>
static class Shelves
{
    public static void Register()
    {
        Scenes.Register("Examples/Shelves/Breakfast", () => new Breakfast());
        Scenes.Register("Examples/Shelves/Birthday", () => new Birthday());
        FurnitureShelves.Register();
        KitchenShelves.Register();
        FoodShelves.Register();
        HouseholdShelves.Register();
        PartyShelves.Register();
        OutdoorShelves.Register();
        SpecialShelves.Register();
        PlaythingShelves.Register();
    }
}
