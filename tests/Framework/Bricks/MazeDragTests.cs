using Mobbi.Mazes;

namespace Toybox.Framework.Tests;

public sealed class MazeDragTests : MazeFixture
{
    [Fact]
    public void Piece_that_is_pulled_off_the_board_does_not_end_up_behind_a_wall()
    {
        play.Touch(board[0, 1]).MoveTo(board[-2, 2], seconds: .1f).Wait(.3f).Lift().Wait(.2f);
        Assert.Equal((0, 1), Cell);
    }

    [Fact]
    public void Dragged_piece_follows_the_finger_from_cell_to_cell()
    {
        var finger = play.Touch(board[0, 1]).MoveTo(board[3, 1], seconds: 1).Wait(.2f);
        Assert.Equal((3, 1), Cell);
        Assert.Equal(new(450, 150, 0), Player.Position);

        finger.MoveTo(board[3, 2], seconds: .3f).Wait(.2f);
        Assert.Equal((3, 2), Cell);
    }

    [Fact]
    public void Wall_stops_a_dragged_piece()
    {
        var finger = play.Touch(board[0, 1]).MoveTo(board[3, 1], seconds: 1).MoveTo(board[3, 2], seconds: .3f).Wait(.2f);

        finger.MoveTo(board[5, 2], seconds: .3f).Wait(.2f);

        Assert.Equal((3, 2), Cell);
        Assert.Contains("WallPiece", TakeEvents());
    }

    [Fact]
    public void Dragged_piece_stays_at_the_target()
    {
        var finger = play.Touch(board[0, 1]).MoveTo(board[6, 1], seconds: 2).Wait(.2f);
        Assert.Equal((6, 1), Cell);
        Assert.Contains("TargetPiece", TakeEvents());
        Assert.False(Player.IsInteractable);

        finger.MoveTo(board[3, 1], seconds: .3f).Lift().Wait(.2f);
        Assert.Equal((6, 1), Cell);
    }

    [Fact]
    public void Piece_does_not_follow_a_finger_that_is_too_far_ahead()
    {
        var finger = play.Touch(board[0, 1]).MoveTo(board[4, 1], seconds: 0).Wait(.3f);
        Assert.Equal((0, 1), Cell);

        finger.MoveTo(board[2, 1], seconds: 0).Wait(.3f);
        Assert.Equal((2, 1), Cell);

        finger.Lift();
        Assert.True(Player.IsInteractable);
        Assert.Equal("drag, drop", TakeEvents());
    }

    [Fact]
    public void Piece_that_an_arrow_button_holds_against_a_wall_can_be_dragged_away()
    {
        Player.MoveOneSquare(MazeDirection.Right);
        play.Wait(.4f);
        Player.MoveDown();
        play.Wait(1);

        play.Touch(board[1, 0]).MoveTo(board[1, 1], seconds: .5f).MoveTo(board[3, 1], seconds: .8f).Wait(.2f);

        Assert.Equal((3, 1), Cell);
    }

    [Fact]
    public void Short_touch_is_a_tap()
    {
        play.Tap(board[0, 1]);

        Assert.Equal("drag, tap, drop", TakeEvents());
    }

    [Fact]
    public void Second_finger_has_no_effect()
    {
        var first = play.Touch(board[0, 1]);
        play.Wait(.3f);
        var second = play.Touch(board[0, 1]);
        play.Wait(.3f);
        second.Lift();
        Assert.Equal("drag", TakeEvents());

        first.Lift();
        Assert.Equal("drop", TakeEvents());
    }
}
