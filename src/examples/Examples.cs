namespace Toybox.Examples;

/// <summary>Small scenes that show one thing each, to look at and to play with.</summary>
public static class Examples
{
    public static void Register()
    {
        Scenes.Register("Examples/Farmyard", () => new Farmyard());
        ToyShop.Shop.Open();
    }
}
