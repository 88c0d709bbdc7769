namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Flight to the next location of the world trip. In the sky, the plane does tricks when tapped, and then lands on its own.
/// </summary>
sealed class Journey(WW_Controller game)
{
    /// <summary>Delay between the start of the landing and the music of the new location, in seconds.</summary>
    const float MusicDelay = 2;

    Coroutine? landing;
    bool FirstTimeInSky = true;

    /// <summary>Whether the plane is on its way to the next location.</summary>
    public bool IsTravelling { get; private set; }

    WW_Airplane Airplane => game.airplane;

    FlyingView FlyingView => field ??= new(SubSceneSession.FindFor(game).Camera, game.flyingCamera);

    public void TakeOff()
    {
        IsTravelling = true;
        game.ixLocation = (game.ixLocation + 1) % game.locations.Count;
        MakePassengersDraggable(false);
        Airplane.Close();
        Airplane.TakeOff();
        game.CallWhileActive(WW_Airplane.SkyCameraDelay, FlyingView.Show);
    }

    /// <summary>Makes the flying plane do a trick. The plane lands after a few tricks, or after just one on the first flight.</summary>
    public void PlayTrick()
    {
        int trick = Airplane.Thrust();
        if (trick == WW_Airplane.LoopTrick) game.RunWhileActive(FlyingView.EngageLoopCamera());
        bool hasFlownEnough = FirstTimeInSky || Airplane.ThrustCount > GameRandom.Range(1, 3);
        if (!hasFlownEnough) return;
        FirstTimeInSky = false;
        Land();
    }

    /// <summary>Starts the plane's landing, unless it is already landing.</summary>
    public void Land()
    {
        if (landing is not { IsRunning: true }) landing = game.RunWhileActive(Landing());
    }

    IEnumerator<Wait> Landing()
    {
        while (Airplane.IsThrusting) yield return Wait.NextFrame;
        Airplane.Land();
        game.CallWhileActive(WW_Airplane.GroundCameraDelay, FlyingView.Hide);
        game.SetActiveLocation(fadeSeconds: WW_Airplane.GroundCameraDelay);
        game.ResetTimeout();
        yield return Wait.Seconds(MusicDelay);
        game.PlayLocationMusic();
        while (!Airplane.IsLanded) yield return Wait.NextFrame;
        game.ResetTimeout();
        Arrive();
    }

    /// <summary>Moves the plane to its destination immediately, without a landing animation.</summary>
    public void EndImmediately()
    {
        Airplane.LandImmediately();
        game.SetActiveLocation(fadeSeconds: 0);
        Arrive();
        FlyingView.Hide();
    }

    void Arrive()
    {
        IsTravelling = false;
        MakePassengersDraggable(true);
        game.CurrentLocation.Arrived();
    }

    void MakePassengersDraggable(bool isDraggable)
    {
        // All characters are enabled, because some may have been dragged off the plane before take-off.
        var affectedCharacters = isDraggable ? game.characters : Airplane.GetPassengers();
        foreach (var character in affectedCharacters) character.SetInteractable(isDraggable);
        foreach (var item in Airplane.GetLuggage()) item.Draggable = isDraggable;
    }
}
