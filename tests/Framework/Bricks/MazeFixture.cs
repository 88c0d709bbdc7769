using Mobbi.Mazes;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of a maze with a piece that records its events.</summary>
public abstract class MazeFixture
{
    private protected readonly MazeTestScene board = new();
    protected readonly PlaySession play;
    protected readonly List<string> events = [];

    protected MazeFixture()
    {
        play = PlaySession.Open(board);
        board.LayOut(
            "###.###",
            "P.....T",
            "#.#####");
        play.Wait(2 * Time.FrameSeconds);
        Player.OnStartDrag += () => events.Add("drag");
        Player.OnEndDrag += () => events.Add("drop");
        Player.OnTap += _ => events.Add("tap");
        Player.OnStartProgrammaticMove += () => events.Add("go");
        Player.OnEndProgrammaticMove += () => events.Add("stop");
        Player.OnInviteToPlay += () => events.Add("play");
        Player.OnCollision += (_, other) => events.Add(other.Name);
    }

    protected MobbiDraggableMazePiece Player => board.Player;

    protected (int, int) Cell => (Player.Cell.X, Player.Cell.Y);

    protected string TakeEvents() => events.JoinAndClear();
}
