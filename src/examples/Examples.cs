using Mobbi;

namespace Toybox.Examples;

/// <summary>Small scenes that show one thing each, to look at and to play with.</summary>
public static class Examples
{
    public static void Register()
    {
        Scenes.Register("Examples/Farmyard", () => new Farmyard());
        Photos.Register();
        LightPages.Register();
        Scenes.Register("Examples/Moves/Figure 1", () => new FigureMovesPage(1));
        Scenes.Register("Examples/Moves/Figure 2", () => new FigureMovesPage(2));
        Scenes.Register("Examples/Moves/Person", () => new PersonMovesPage());
        Scenes.Register("Examples/Moves/Animal", () => new AnimalMovesPage());
        Scenes.Register("Examples/Moves/Feelings", () => new FeelingsPage());
        Scenes.Register("Examples/Moves/Doings", () => new DoingsPage());
        Scenes.Register("Examples/Moves/Tricks", () => new TricksPage());
        Scenes.Register("Examples/Moves/Thing", () => new ThingMovesPage());
        Scenes.Register("Examples/Moves/Crowd", () => new Crowd());
        Scenes.Register("Examples/Moves/Playmate", () => new Clearing());
        Scenes.Register("Examples/Tower", () => new Tower());
        Scenes.Register("Examples/Swing", () => new SwingYard());
        Scenes.Register("Examples/Walkers", () => new Park());
        Scenes.Register("Examples/Wash", () => new Wash());
        Scenes.Register("Examples/Reading", () => new Reading());
        Scenes.Register("Examples/Controls", () => new Controls());
        Scenes.Register("Examples/Console", () => new DebugConsole());
        Scenes.Register("Examples/Platform/Parental gate", () => new ParentalGate());
        Scenes.Register("Examples/Platform/Video", () => new Video());
        Scenes.Register("Examples/Platform/Credits", () => new Credits());
        Scenes.Register("Examples/Brick wall", () => new BrickWall());
        Scenes.Register("Examples/Waterworks", () => new Waterworks());
        Scenes.Register("Examples/Workshop", () => new Workshop());
        Scenes.Register("Examples/Journey", () => new Journey());
        Scenes.Register("Examples/Lake", () => new Lake());
        Scenes.Register("Examples/Sprays", () => new SprayPage());
        PlaySet.Register("Examples/Card tables", () => new CardRoom(), ("One", () => new CardTable(1)), ("Two", () => new CardTable(.5f)));
        Scenes.Register("Examples/Crowd of 100", () => new Gathering(100, 0));
        Scenes.Register("Examples/500 toys", () => new Gathering(60, 440));
        Scenes.Register("Examples/TrayAndPegs", () => new TrayAndPegs());
        Scenes.Register("Examples/Bricks/Strip", () => new BrickStrip());
        Scenes.Register("Examples/Bricks/Puzzle", () => new BrickPuzzle());
        Scenes.Register("Examples/Bricks/Maze", () => new MazeBoard());
        Scenes.Register("Examples/Bricks/City", () => new BrickCity());
        Scenes.Register("Examples/SoundBoard", () => new SoundBoard());
        Scenes.Register("Examples/Touch", () => new SurpriseHouse());
        Scenes.Register("Examples/Playground", () => new Playground());
        Scenes.Register("Examples/Fair", () => new Fair());
        PlaySet.Register("Examples/Surprise house", () => new SurpriseYard(), ("Yard", () => new SurpriseHouse()));
        Scenes.Register("Examples/Pony yard", () => new PonyYard());
        Scenes.Register("Examples/Duck race", () => new DuckRace());
        Scenes.Register("Examples/Town", () => new Town());
        Scenes.Register("Examples/Cloud meadow", () => new CloudMeadow());
        Scenes.Register("Examples/Bricks/300 pieces", () => new WallOf300());
        Book.Register();
        Scenes.Register("Examples/Photo corner", () => new PhotoCorner());
        Scenes.Register("Examples/Class picture", () => new ClassPicture());
        Scenes.Register("Examples/Lake life", () => new LakeLife());
        Scenes.Register(BusStopScene.Place, () => new BusStopScene());
        Benches.Register();
        ToyShop.Shop.Open();
        Shelves.Shelves.Open();
    }
}
