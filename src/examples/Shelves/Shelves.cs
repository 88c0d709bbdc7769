namespace Toybox.Examples.Shelves;

/// <summary>Registers the gallery pages with furniture, food, tools and other small models, by theme.</summary>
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
