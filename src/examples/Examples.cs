namespace Toybox.Examples;

/// <summary>Small scenes that show one thing each, to look at and to play with.</summary>
public static class Examples
{
    public static void Register()
    {
        Scenes.Register("Examples/Farmyard", () => new Farmyard());
        Scenes.Register("Examples/Tower", () => new Tower());
        Scenes.Register("Examples/Swing", () => new SwingYard());
        Scenes.Register("Examples/Walkers", () => new Park());
    }
}
