namespace Toybox.Examples;

/// <summary>Small scenes that show one thing each, to look at and to play with.</summary>
public static class Examples
{
    public static void Register()
    {
        Scenes.Register("Examples/Farmyard", () => new Farmyard());
        Scenes.Register("Examples/Moves/Figure 1", () => new FigureMovesPage(1));
        Scenes.Register("Examples/Moves/Figure 2", () => new FigureMovesPage(2));
        Scenes.Register("Examples/Moves/Person", () => new PersonMovesPage());
        Scenes.Register("Examples/Moves/Animal", () => new AnimalMovesPage());
        Scenes.Register("Examples/Moves/Thing", () => new ThingMovesPage());
        Scenes.Register("Examples/Moves/Crowd", () => new Crowd());
        Scenes.Register("Examples/Moves/Playmate", () => new Meadow());
        Scenes.Register("Examples/Reading", () => new Reading());
        Scenes.Register("Examples/Controls", () => new Controls());
        Scenes.Register("Examples/Console", () => new DebugConsole());
        Scenes.Register("Examples/Platform/Parental gate", () => new ParentalGate());
        Scenes.Register("Examples/Platform/Video", () => new Video());
        Scenes.Register("Examples/Brick wall", () => new BrickWall());
        Scenes.Register("Examples/Waterworks", () => new Waterworks());
        Scenes.Register("Examples/TrayAndPegs", () => new TrayAndPegs());
        Scenes.Register("Examples/SoundBoard", () => new SoundBoard());
    }
}
