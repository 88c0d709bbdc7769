namespace Toybox.Examples;

/// <summary>Registers the animation gallery pages, and an interactive example scene with a figure.</summary>
static class MovesPages
{
    public static void Register()
    {
        Scenes.Register("Examples/Moves/Figure 1", static () => new FigureMovesPage());
        Scenes.Register("Examples/Moves/Figure 2", static () => new FigureOutingsPage());
        Scenes.Register("Examples/Moves/Person", static () => new PersonMovesPage());
        Scenes.Register("Examples/Moves/Animal", static () => new AnimalMovesPage());
        Scenes.Register("Examples/Moves/Feelings", static () => new FeelingsPage());
        Scenes.Register("Examples/Moves/Doings", static () => new GesturesPage());
        Scenes.Register("Examples/Moves/Tricks", static () => new TricksPage());
        Scenes.Register("Examples/Moves/Thing", static () => new ObjectMovesPage());
        Scenes.Register("Examples/Moves/Playmate", static () => new Clearing());
    }
}
