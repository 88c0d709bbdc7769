namespace Mobbi.PlayHouse.Tests;

/// <summary>Extension methods for tests that open rooms of the play house, find their components, and drag characters.</summary>
static class TestHouse
{
    public static PlaySession Open(string room)
    {
        PlayHouseSet.Register();
        return PlaySession.Open(PlaySet.PrepareEntryScene($"PlayHouse/{room}")).Wait(2);
    }

    public static T Find<T>() where T : class => Scenes.FindAll<T>(includeInactive: true).Single();

    public static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    /// <summary>Lifts a character slightly off the ground. Returns the finger, which still holds the character.</summary>
    public static TestFinger PickUp(this PlaySession play, Component figure)
    {
        var grip = PixelOf(figure.Transform.Position.Add(y: .5f));
        return play.Touch(grip).MoveTo(grip.Add(y: Screen.Height * .15f), seconds: .4f);
    }

    public static PlaySession Carry(this PlaySession play, Component figure, Vector3 feet)
    {
        return play.PickUp(figure).MoveTo(feet.Add(y: .5f)).Wait(.4f).Lift().Wait(.1f);
    }

    /// <summary>Taps a world position like a small child, whose finger slides a little on the screen.</summary>
    public static PlaySession TapWithSlidingFinger(this PlaySession play, Vector3 position, float restSeconds = 0)
    {
        var pixel = PixelOf(position);
        return play.Touch(pixel).MoveTo(pixel.Add(x: .02f * Screen.Height), seconds: .1f).Wait(restSeconds).Lift();
    }

    /// <summary>Taps a world position five times a second.</summary>
    public static PlaySession TapQuickly(this PlaySession play, Vector3 position, int taps)
    {
        for (int tap = 0; tap < taps; tap++) play.Tap(position).Wait(.1f);
        return play;
    }

    /// <summary>Drags a character by the head, so that the feet stay on the floor.</summary>
    /// <param name="to">World position at which the drag ends.</param>
    public static PlaySession DragByHead(this PlaySession play, Component figure, Vector3 to)
    {
        return play.Touch(figure.Transform.Position.Add(y: 1.3f)).MoveTo(to, seconds: 1).Lift().Wait(1.5f);
    }

    public static PlaySession GoToNeighbour(this PlaySession play, int direction)
    {
        SubSceneSession.Current!.GoToNeighbour(direction);
        return play.Wait(.5f)
            .WaitUntil(static () => SubSceneSession.Current is { HasArrived: true } && !TransitionSystem.Instance!.loadingScenesInProgress)
            .Wait(.2f);
    }

    /// <summary>Leaves the bedroom until it is unloaded, and then re-enters it. It is now day instead of night.</summary>
    public static PlaySession ReloadBedroomByDay(this PlaySession play)
    {
        play.GoToNeighbour(-1).GoToNeighbour(-1).WaitUntil(static () => !IsLoaded<BedroomController>());
        return play.GoToNeighbour(1).GoToNeighbour(1).WaitUntil(static () => Find<BedroomController>().IsDay);
    }

    static bool IsLoaded<T>() where T : class => Scenes.FindAll<T>(includeInactive: true).Any();
}
