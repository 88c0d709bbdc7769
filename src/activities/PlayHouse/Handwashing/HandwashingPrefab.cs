namespace Mobbi.PlayHouse;

/// <summary>Builds the hand-washing game: two large hands over a sink, and a panel with the five steps on the left.</summary>
static class HandwashingPrefab
{
    /// <param name="song">Sound source of the song that plays while the player rubs the hands.</param>
    public static HandwashingController Build(UiRoot canvas, SoundSource song)
    {
        var root = canvas.Rect.AddChild("Hand-washing game").FillParent();
        root.Object.IsActive = false;
        var game = AddController(root);
        new WashbasinPrefab(game, root).Build();
        new HandsPrefab(game, root).Build();
        new WashStepsPrefab(game, root).Build();
        new FinalePrefab(game, root).Build();
        AddButtons(game, root);
        HandwashingSounds.AddTo(game, song);
        return game;
    }

    static HandwashingController AddController(UiRect root)
    {
        var game = root.Add<HandwashingController>();
        game.panel = root.Add<StepPanel>(panel => panel.game = game);
        game.waterPouring = root.Add<WaterPouring>(water => water.game = game);
        game.waterDroplets = root.Add<WaterDroplets>(droplets => droplets.game = game);
        game.handsController = root.Add<HandsController>(hands => hands.game = game);
        game.bubbleSpawner = root.Add<BubbleSpawner>(spawner => spawner.game = game);
        game.shine = root.Add<HandShine>();
        return game;
    }

    static void AddButtons(HandwashingController game, UiRect root)
    {
        AddButton<HandwashingHomeButton>(root, "Home", UiTextures.House, Palette.Poppy, isOnRight: false);
        var exit = AddButton<ExitHandwashing>(root, "Exit", UiTextures.Cross, Palette.Ocean, isOnRight: true);
        exit.game = game;
        game.exitIcon = exit.Object;
    }

    /// <summary>Adds a round button to an upper corner of the hand-washing game.</summary>
    static T AddButton<T>(UiRect root, string name, Texture icon, Colour colour, bool isOnRight) where T : HandwashingButton, new()
    {
        Vector2 anchor = new(isOnRight ? 1 : 0, 1);
        Vector2 position = new(isOnRight ? -58 : 58, -50);
        return root.AddRoundButton(name, icon, colour, size: 210, position, anchor).Add<T>();
    }
}
