namespace Mobbi.RacingCars.Tests;

/// <summary>
/// Automated playthrough of the award ceremony: puts all cars on the podium, hands over the trophy, turns on the music, and takes a
/// balloon.
/// </summary>
sealed class PodiumPlaythrough() : Playthrough("RaceOn/Podium")
{
    SceneController_TRPY party = null!;
    Radio_TRPY radio = null!;

    // Spectators may stop responding to taps, because they dance only while the radio plays. A tap that misses a jumping spectator may
    // switch off the radio behind it.
    protected override Dictionary<string, string> StopsRespondingOnPurpose =>
        HeadPrefabs.Spectators.ToDictionary(static head => head.Name, static _ => "dances as long as the radio plays");

    protected override void Play()
    {
        party = Require<SceneController_TRPY>();
        radio = Require<Radio_TRPY>();
        if (radio.IsPlaying) TurnOffRadio();
        PutCarsOnPodium();
        AwardTrophy();
        TakePhoto();
        PlayMusic();
        ReleaseBalloon();
    }

    void PutCarsOnPodium()
    {
        RepeatUntil("all cars are on the podium", () => Array.TrueForAll(party.cars, static car => car.IsOnThePodium), () =>
        {
            var car = party.CurrentCar;
            if (car.IsMoving || car.IsOnThePodium || !car.carProp.IsTouchable) return;
            if (party.podiumPoints.FirstOrDefault(static point => point.IsAvailable) is not { } freePlace) return;
            Drag(car, onto: freePlace);
            Wait(.4f);
            TakeScreenshot("Up on the podium");
        });
    }

    void AwardTrophy()
    {
        var hasWon = ListenFor("fireworks");
        RepeatUntil("somebody has won it", hasWon, () =>
        {
            if (party.trophy.IsDragging || !party.trophy.IsTouchable) return;
            // A car that already has the trophy passes it on to another car.
            Drag(party.trophy, onto: party.trophyPoints.First(static point => point.IsAvailable));
            Wait(.5f);
        });
        Wait(1.2f);
        TakeScreenshot("The cup!");
    }

    void TakePhoto()
    {
        var hasClicked = ListenFor("camera_click");
        RepeatUntil("a photo is taken", hasClicked, () => Tap(Require<SnapHappy_TRPY>()));
        Wait(.9f);
        TakeScreenshot("Say cheese");
        WaitUntil("the photo has left", () => party.trophy.IsTouchable);
    }

    void PlayMusic()
    {
        RepeatUntil("the music plays", () => radio.IsPlaying, () => Tap(radio));
        Wait(2.5f);
        TakeScreenshot("Disco!");
        TurnOffRadio();
    }

    void TurnOffRadio() => RepeatUntil("the music is off", () => !radio.IsPlaying, () => Tap(radio));

    void ReleaseBalloon()
    {
        var balloon =
            RepeatUntil("there is a balloon", () => FindAll<Balloon_TRPY>().FirstOrDefault(balloon => balloon.IsTied && CanTouch(balloon)));
        Drag(balloon, onto: Target.OnScreen(.42f, .62f));
        Wait(.5f);
        TakeScreenshot("Up and away");
        WaitForReward("it has left its bunch", () => !balloon.IsTied);
    }
}
