using Toybox.Toys.Mazes;
using static Toybox.Toys.Mazes.MazeCelebrations;

namespace Mobbi.Cars;

/// <summary>The maze game of the play mat: which cars are on offer, and how the chosen one sounds.</summary>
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

    /// <summary>At least one for each button of the choice.</summary>
    public ActiveMazeOption[] dreamCarChoices = [];

    public MazeCelebrations celebrations = null!;

    ActiveMazeOption activeMazeOption = null!;

    /// <summary>From now on it is this car that sounds.</summary>
    public void SetActiveMenuOption(ActiveMazeOption option) => activeMazeOption = option;

    protected override void ShowSelectionScreen()
    {
        SetRandomMenuOptions();
        base.ShowSelectionScreen();
    }

    protected override void HandleCue(MazeCue cue)
    {
        switch (cue)
        {
            case MazeCue.WallsAppear:
                PlayAudio(AudioId.Rustle);
                break;
            case MazeCue.WallHit:
                PlayAudio(AudioId.Bump);
                break;
            case MazeCue.WallsShown:
                PlayAudio(activeMazeOption.CarEngineRev);
                break;
            case MazeCue.Arrived or MazeCue.VehicleTapped or MazeCue.Hint:
                PlayAudio(activeMazeOption.CarEngineBeep);
                break;
            case MazeCue.ButtonPressed:
                PlayAudio(activeMazeOption.CarEngineLoop);
                break;
            case MazeCue.MoveStarted:
                PlayAudio(activeMazeOption.CarEngineRev);
                PlayAudio(activeMazeOption.CarEngineLoop);
                break;
            case MazeCue.MoveEnded or MazeCue.ButtonReleased:
                PlayAudio(AudioId.StopAllLoops);
                PlayAudio(AudioId.TyreSkid);
                break;
            case MazeCue.Won:
                PlayAudio(AudioId.StopAllLoops);
                PlayAudio(AudioId.Success);
                PlayAudio(AudioId.CelebrationKidsCheer);
                PlayAudio(celebrations.RandomConfettiCelebration() == CelebrationOptions.Bubbles
                    ? AudioId.BubbleLoop : AudioId.CelebrationFireworks);
                break;
            case MazeCue.StarFlies:
                PlayAudio(AudioId.Transition);
                break;
            case MazeCue.StarShrinks:
                PlayAudio(AudioId.StopAllLoops);
                PlayAudio(AudioId.Transition);
                break;
            case MazeCue.Left:
                PlayAudio(AudioId.StopAllLoops);
                break;
        }
    }

    // The child's own car is always among them, if somebody dreams of it.
    void SetRandomMenuOptions()
    {
        var choice = (CarMazeSelectionScreen)selectionScreenContainer;
        var (_, carBase, carTop) = CarSelector.GetPlayerDefinedCar();
        var own = new Car(carBase, carTop);
        Chance.Shuffle(dreamCarChoices);
        ActiveMazeOption[] offer = [.. dreamCarChoices.OrderBy(option => option.Car != own).Take(choice.buttons.Length)];
        Chance.Shuffle(offer);
        choice.ShowCars(offer);
    }
}
