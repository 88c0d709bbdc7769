namespace Mobbi.PlayHouse.Tests;

/// <summary>Extension methods for tests that open rooms of the play house, find their components, and drag figures.</summary>
static class TestHouse
{
    public static PlaySession Open(string room)
    {
        PlayHouseSet.Register();
        return PlaySession.Open(PlaySet.SelectEntryScene($"PlayHouse/{room}")).Wait(2);
    }

    public static T Find<T>() where T : class => Scenes.FindAll<T>(includeInactive: true).Single();

    public static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    /// <summary>Picks up a figure and lifts it a little. Returns the pointer ID.</summary>
    public static int Lift(this PlaySession play, Component figure)
    {
        var grip = PixelOf(figure.Transform.Position.Add(y: .5f));
        int pointerId = play.Press(grip);
        play.Move(pointerId, grip.Add(y: Screen.Height * .15f), seconds: .4f);
        return pointerId;
    }

    public static PlaySession Carry(this PlaySession play, Component figure, Vector3 feet)
    {
        int pointerId = play.Lift(figure);
        return play.Move(pointerId, PixelOf(feet.Add(y: .5f))).Wait(.4f).Release(pointerId).Wait(.1f);
    }

    /// <summary>Drags a figure by its head, so that its feet stay on the floor.</summary>
    /// <param name="to">World position at which the drag ends.</param>
    public static PlaySession DragByHead(this PlaySession play, Component figure, Vector3 to)
    {
        int pointerId = play.Press(PixelOf(figure.Transform.Position.Add(y: 1.3f)));
        return play.Move(pointerId, PixelOf(to), seconds: 1).Release(pointerId).Wait(1.5f);
    }

    public static PlaySession GoToNeighbour(this PlaySession play, int direction)
    {
        SubSceneSession.Current!.GoToNeighbour(direction);
        return play.Wait(.5f)
            .WaitUntil(static () => SubSceneSession.Current is { HasArrived: true } && !TransitionSystem.Instance!.loadingScenesInProgress)
            .Wait(.2f);
    }
}
