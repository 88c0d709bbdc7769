using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Toybox.Playthroughs;

/// <summary>
/// Base class for automated playthroughs of maze games. Chooses a vehicle, and then alternates between arrow buttons, drags and taps to
/// move it.
/// </summary>
public abstract class AbstractMazePlaythrough<T>(string scene) : Playthrough(scene) where T : AbstractMazeController<T>
{
    protected override void Play()
    {
        var game = Require<T>();
        ChooseVehicle(game);
        // The game does not show the pointer if the goal is on the next tile.
        if (game.board.GetNextStep() is not null) WaitUntil("it is pointed out", () => game.pointer.Require<UiImage>().Alpha == 1);
        TakeScreenshot("An arrow shows the way");
        int steps = 0;
        RepeatUntil("the goal is reached", () => !game.IsPlaying, () =>
        {
            Step(game, steps);
            steps++;
        });
        WaitForReward("the prize grows", () => game.rewardStar.Transform.LocalScale.X >= 5.9f);
    }

    // Waits until a vehicle can be driven. Chooses a random one whenever the selection screen is open.
    void ChooseVehicle(T game)
    {
        var selection = game.selectionScreenContainer;
        RepeatUntil("it can be driven", () => game.IsPlaying && CanDrive(game), () =>
        {
            bool canChoose = selection.Object.IsActive
                && Array.TrueForAll(selection.buttons, static button => button.Get<UiButton>()!.IsInteractable);
            if (!canChoose) return;
            TakeScreenshot("Which one shall drive?");
            Tap(PickRandom(selection.buttons));
        });
    }

    bool CanDrive(T game) => game.board.Player is { IsInteractable: true, IsMovingProgrammatically: false }
        && CanTouch(game.buttonPanel.buttonRight) && game.buttonPanel.Require<UiRect>().AnchoredPosition.X == 0;

    void Step(T game, int step)
    {
        if (!CanDrive(game)) return;
        var player = game.board.Player;
        var next = game.board.GetNextStep() ?? game.board.Target;
        var direction = (MazeDirection)MobbiMazeGenerator.GetDirection(player.Cell, next.Cell);
        var tile = Target.Beside(next, .5f, .5f).Named("the next tile");
        switch (step % 3)
        {
            case 0: Tap(game.buttonPanel.GetButton(direction)!); break;
            case 1: Drag(((Target)player.ImageTransform).Named("the vehicle"), onto: tile, holdSeconds: .1f); break;
            default: Tap(tile); break;
        }
        Wait(.3f);
    }
}
