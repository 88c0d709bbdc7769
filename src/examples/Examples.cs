namespace Toybox.Examples;

/// <summary>Small scenes that show one thing each, to look at and to play with.</summary>
public static class Examples
{
    public static void Register()
    {
        Scenes.Register("Examples/Farmyard", () => new Farmyard());
        Scenes.Register("Examples/Reading", () => new Reading());
        Scenes.Register("Examples/Controls", () => new Controls());
        Scenes.Register("Examples/Brick wall", () => new BrickWall());
        Scenes.Register("Examples/Waterworks", () => new Waterworks());
        Scenes.Register("Examples/TrayAndPegs", () => new TrayAndPegs());
        Scenes.Register("Examples/Town", () => new Town());
        ToyShop.Shop.Open();
    }
}
