using Toybox.Toys.Mazes;
using static Toybox.Toys.Mazes.MazeCelebrations;

namespace Mobbi.Cars;

/// <summary>Controller of the car maze scene. Picks the cars offered to the player, and plays the sounds of the chosen car.</summary>
public sealed class CarMazeController : AbstractMazeController<CarMazeController>
{
    public static class AudioId
    {
        public const string Prompt = "mobbi_prompt";
        public const string StopAllLoops = "StopAllLoops";
        public const string Transition = "mobbi_transition";
        public const string ItemSelect = "mobbi_select";
        public const string TyreSkid = "car_tyre_skid";
        public const string CelebrationFireworks = "CelebrationFireworks";
        public const string Success = "mobbi_sucess";
        public const string BubbleLoop = "buuble_spawn_loop";
        public const string CelebrationKidsCheer = "CelebrationKidsCheer";
        public const string Rustle = "bush_ontap";
        public const string Bump = "Bump";
    }

    /// <summary>Cars that can be offered to the player. There must be at least one for each button of the selection screen.</summary>
    public ActiveMazeOption[] dreamCarChoices = [];

    public MazeCelebrations celebrations = null!;

    ActiveMazeOption activeMazeOption = null!;

    /// <summary>Sets the car chosen by the player, which determines the sounds in the maze.</summary>
    public void SetActiveMenuOption(ActiveMazeOption option) => activeMazeOption = option;

    protected override void ShowSelectionScreen()
    {
        SetRandomMenuOptions();
        base.ShowSelectionScreen();
    }

    protected override void HandleCue(MazeCue cue)
    {
        foreach (string sound in GetSounds(cue)) PlayAudio(sound);
        if (cue == MazeCue.Won) Celebrate();
    }

    string[] GetSounds(MazeCue cue) => cue switch
    {
        MazeCue.WallsAppear => [AudioId.Rustle],
        MazeCue.WallsShown => [activeMazeOption.CarEngineRev],
        MazeCue.ButtonPressed => [activeMazeOption.CarEngineLoop],
        MazeCue.MoveStarted => [activeMazeOption.CarEngineRev, activeMazeOption.CarEngineLoop],
        MazeCue.MoveEnded or MazeCue.ButtonReleased => [AudioId.StopAllLoops, AudioId.TyreSkid],
        MazeCue.WallHit => [AudioId.Bump],
        MazeCue.Arrived or MazeCue.VehicleTapped or MazeCue.Hint => [activeMazeOption.CarEngineBeep],
        MazeCue.Won => [AudioId.StopAllLoops, AudioId.Success, AudioId.CelebrationKidsCheer],
        MazeCue.StarFlies => [AudioId.Transition],
        MazeCue.StarShrinks => [AudioId.StopAllLoops, AudioId.Transition],
        MazeCue.Left => [AudioId.StopAllLoops],
        _ => [],
    };

    void Celebrate()
    {
        var celebration = celebrations.PlayRandomCelebration();
        PlayAudio(celebration == CelebrationOptions.Bubbles ? AudioId.BubbleLoop : AudioId.CelebrationFireworks);
    }

    // Offers random cars on the selection screen of the maze. If the player's own car is a dream car, it is always one of them.
    void SetRandomMenuOptions()
    {
        var selectionScreen = (CarMazeSelectionScreen)selectionScreenContainer;
        var (_, carBase, carTop) = CarSelector.GetPlayerDefinedCar();
        var playerCar = new Car(carBase, carTop);
        GameRandom.Shuffle(dreamCarChoices);
        var playerCarFirst = dreamCarChoices.OrderBy(option => option.Car != playerCar);
        ActiveMazeOption[] options = [.. playerCarFirst.Take(selectionScreen.buttons.Length)];
        GameRandom.Shuffle(options);
        selectionScreen.ShowCars(options);
    }
}
