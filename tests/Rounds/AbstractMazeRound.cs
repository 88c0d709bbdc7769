using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Toybox.Rounds;

/// <summary>The round of any maze game: chooses a vehicle, and drives by tile, arrow button and drag in turn.</summary>
public abstract class AbstractMazeRound<T>(string place) : Round(place) where T : AbstractMazeController<T>
{
    protected override void Play()
    {
        var game = Require<T>();
        var choice = game.selectionScreenContainer;
        Until("a maze is laid", () => game.IsPlaying, () =>
        {
            if (!choice.Object.IsActive
                || !Array.TrueForAll(choice.buttons, static button => button.Get<UiButton>()!.IsInteractable)) return;
            Show("Which one shall drive?");
            Tap(AnyOf(choice.buttons));
        });
        WaitUntil("it can be driven", () => CanDrive(game));
        // Right before the goal nobody needs to be shown the way.
        if (game.board.NextStep() is not null) WaitUntil("it is pointed out", () => game.pointer.Require<UiImage>().Alpha == 1);
        Show("An arrow shows the way");
        int steps = 0;
        Until("the goal is reached", () => !game.IsPlaying, () => Step(game, steps++));
        Reward("the prize grows", () => game.rewardStar.Transform.LocalScale.X >= 5.9f);
    }

    bool CanDrive(T game) => game.board.Player is { IsInteractable: true, IsMovingProgrammatically: false }
        && CanTouch(game.buttonPanel.buttonRight) && game.buttonPanel.Require<UiRect>().AnchoredPosition.X == 0;

    void Step(T game, int step)
    {
        if (!CanDrive(game)) return;
        var player = game.board.Player;
        var next = game.board.NextStep() ?? game.board.Target;
        var way = (MazeDirection)MobbiMazeGenerator.GetDirection(player.Cell, next.Cell);
        var tile = Target.Beside(next, .5f, .5f).Named("the next tile");
        if (step % 3 == 0) Tap(game.buttonPanel.ButtonOf(way)!);
        else if (step % 3 == 1) Drag(((Target)player.ImageTransform).Named("the vehicle"), onto: tile, holdFor: .1f);
        else Tap(tile);
        Wait(.3f);
    }
}
