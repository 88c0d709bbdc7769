namespace Toybox.Examples;

/// <summary>
/// Registers the example scenes: galleries of models, characters, animations and lighting, developer examples, and stress tests.
/// </summary>
public static class Examples
{
    public static void Register()
    {
        Scenes.Register("Examples/Farmyard", static () => new Farmyard());
        CharacterGalleries.Register();
        LightPages.Register();
        MovesPages.Register();
        ToyShop.Shop.Register();
        Shelves.Shelves.Register();
        Scenes.Register("Examples/Class picture", static () => new ClassPicture());
        Scenes.Register("Examples/Balloons", static () => new BalloonYard());
        Scenes.Register("Examples/Band", static () => new Band());
        Scenes.Register("Examples/Pond", static () => new PondScene());
        Scenes.Register("Examples/Maze", static () => new MazeBoard());
        Scenes.Register("Examples/Tower", static () => new Tower());
        Scenes.Register("Examples/Swings", static () => new SwingYard());
        Scenes.Register("Examples/Workshop", static () => new Workshop());
        Scenes.Register("Examples/Sprays", static () => new ParticleEffectPage());
        Scenes.Register("Examples/Platform/Controls", static () => new Controls());
        Scenes.Register("Examples/Platform/Console", static () => new DebugConsole());
        Scenes.Register("Examples/Platform/Parental gate", static () => new ParentalGate());
        Scenes.Register("Examples/Platform/Video", static () => new Video());
        Scenes.Register("Examples/Platform/Credits", static () => new Credits());
        Sandboxes.Register();
        StressTests.Register();
    }
}
