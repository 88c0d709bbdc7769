using static Mobbi.WIP.TottleExampleSceneController;

namespace Toybox.Examples;

/// <summary>Registers the developer sandboxes: scenes for testing individual framework features by hand.</summary>
static class Sandboxes
{
    public static void Register()
    {
        Scenes.Register("Examples/Figures/Seek", static () => new FigureSandbox(BehaviorTestState.TestSeekAndFlee));
        Scenes.Register("Examples/Figures/Wander", static () => new FigureSandbox(BehaviorTestState.TestWander));
        Scenes.Register("Examples/Figures/Jump", static () => new FigureSandbox(BehaviorTestState.TestJumpTo));
        Scenes.Register("Examples/Figures/Path", static () => new FigureSandbox(BehaviorTestState.TestFollowPath));
        Scenes.Register("Examples/Stations", static () => new StationSandbox());
        Scenes.Register("Examples/Expressions", static () => new ExpressionSandbox());
        Scenes.Register("Examples/Named sounds", static () => new SoundSandbox());
        Scenes.Register("Examples/Steering", static () => new SteeringSandbox());
        Scenes.Register("Examples/Loose bricks", static () => new BrickSandbox());
    }

    public static UiRect AddScreen(this Scene scene)
    {
        var root = scene.Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        return root.Rect;
    }

    /// <summary>Adds a line of instructions to the top of a sandbox scene's screen.</summary>
    public static SceneObject AddHint(this Scene scene, string text)
    {
        var plate = scene.AddScreen().AddPanel("Hint", Palette.Milk, size: new(900, 64), position: new(0, -16), anchor: new(.5f, 1));
        plate.ReceivesTouches = false;
        plate.Rect.AddLabel("Text", text, fontSize: 26, room: new(860, 48), position: new(0, 3)).ShrinksToFit = true;
        return plate.Object;
    }

    /// <summary>Adds a rectangular path for steering agents, with a waypoint at each corner.</summary>
    public static List<Transform> AddPath(this Scene scene, float halfWidth, float frontZ, float backZ)
    {
        Vector3[] corners = [new(-halfWidth, 0, frontZ), new(-halfWidth, 0, backZ), new(halfWidth, 0, backZ), new(halfWidth, 0, frontZ)];
        return [.. corners.Select(position => scene.Add("Corner", position).Transform)];
    }
}
