using Mobbi.Mazes;

namespace Mobbi.ConstructionSite.Tests;

public sealed class MazeTests
{
    [Fact]
    public void Large_things_take_the_room_of_walls_and_leave_the_road_free()
    {
        var (play, game) = Site.Open<MazeController>("Maze");
        int large = 0;
        for (int maze = 0; maze < 8; maze++)
        {
            game.selectionScreenContainer.HandleButtonClick(game.selectionScreenContainer.buttons[maze % 3]);
            play.RunUntil(() => game.IsPlaying).Run(2);
            var walls = game.board.WallPieces.Select(static wall => (wall.Cell.X, wall.Cell.Y)).ToHashSet();
            List<(int X, int Y)> taken = [];
            foreach (var wall in game.board.WallPieces)
            {
                var part = wall.ImageTransform.Transform.Parent!;
                if (!part.Object.IsActive) continue;
                int size = (int)part.LocalScale.X;
                if (size > 1) large++;
                for (int i = 0; i < size * size; i++) taken.Add((wall.Cell.X + i % size, wall.Cell.Y + i / size));
            }
            Assert.Equal(walls.Count, taken.Count);
            Assert.Equal(walls, taken.ToHashSet());
            game.board.Player.TriggerCollisionEvent(game.board.Target.Transform);
            play.RunUntil(() => game.selectionScreenContainer.Object.IsActive);
        }
        Assert.InRange(large, 8, 48);
    }

    [Fact]
    public void The_vehicle_comes_in_sideways_and_turns_to_where_it_drives()
    {
        var (play, game) = Site.Open<MazeController>("Maze");
        HashSet<Texture?> views = [];
        for (int maze = 0; maze < 3; maze++)
        {
            var choice = game.selectionScreenContainer.buttons[maze];
            game.selectionScreenContainer.HandleButtonClick(choice);
            var player = game.board.Player;
            play.RunUntil(() => game.IsPlaying).RunUntil(() => player.IsInteractable).Run(3);
            Assert.Same(choice.Get<UiImage>()!.Texture, player.Sprite);
            while (game.board.NextStep() is { } next)
            {
                player.TryMoveToMazePiece(next);
                play.Run(.6f);
                if (maze == 2) views.Add(player.Sprite);
            }
            player.TriggerCollisionEvent(game.board.Target.Transform);
            play.RunUntil(() => game.selectionScreenContainer.Object.IsActive);
        }
        Assert.Equal(2, views.Count);
    }

    [Fact]
    public void Let_go_between_two_cells_it_rolls_back_and_does_not_turn_round()
    {
        var (play, game) = Site.Open<MazeController>("Maze");
        game.selectionScreenContainer.HandleButtonClick(game.selectionScreenContainer.buttons[1]);
        var player = game.board.Player;
        play.RunUntil(() => game.IsPlaying).RunUntil(() => player.IsInteractable).Run(3);
        foreach (float seconds in (float[])[.31f, .33f, .35f])
        {
            play.Hold("Right button", seconds).Run(.6f);
            Assert.Equal(1, player.Transform.Children[0].LocalScale.X);
        }
    }

    [Fact]
    public void Let_go_where_it_covers_the_goal_it_has_arrived()
    {
        var (play, game) = Site.Open<MazeController>("Maze");
        game.selectionScreenContainer.HandleButtonClick(game.selectionScreenContainer.buttons[1]);
        var player = game.board.Player;
        play.RunUntil(() => game.IsPlaying).RunUntil(() => player.IsInteractable).Run(3);
        var last = game.board.PathPieces.MaxBy(static tile => tile.Cell.X)!;
        var grip = play.TouchPointOf("PlayerPiece");
        int pointerId = play.Press(grip);
        play.Move(pointerId, grip + OnScreen(last) - OnScreen(player), seconds: 2).Run(.2f);
        Assert.Equal(last.Cell, player.Cell);
        Assert.True(game.IsPlaying);
        play.Release(pointerId).Run(.5f);
        Assert.False(game.IsPlaying);

        static Vector2 OnScreen(MobbiMazePiece piece) => Camera.Main!.ToScreen(piece.Transform.Position).AsVector2();
    }
}
