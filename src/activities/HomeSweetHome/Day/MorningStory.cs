namespace Mobbi.HomeSweetHome;

/// <summary>
/// Scripted morning sequence. The driver comes out of the house and calls the kids one by one, who come out and play in the garden. The
/// other parent comes out last.
/// </summary>
sealed class MorningStory(SceneController_ADAY home)
{
    /// <summary>Time that the driver holds up an arm to call a kid, in seconds.</summary>
    const float CallTime = 1;

    /// <summary>Pause before the driver calls the next kid, in seconds.</summary>
    const float PauseBetweenChildren = 2.4f;

    Tottle_ADAY DogLover => home.kids[1];

    Tottle_ADAY Youngest => home.kids[2];

    public IEnumerator<Wait> MorningRoutine()
    {
        home.car.ChargeCar();
        Sound.PlayIfIdle(SFX.hh_mobbi_rooster);
        foreach (var pet in home.pets.AllPets) pet.OpenEyes();
        var driver = home.OfficeParent;
        home.coffeeMug.Object.IsActive = true;
        home.PlaceMug(driver.Object.Require(HoldSockets.RightHand).Require<PropHoldPoint>());
        yield return driver.StartTask(driver.ComeToCar).WaitForEnd();
        yield return ThrowMugIntoCar();
        home.PlaceMug(home.carMugAttachPoint);
        string[] calls = [VO.hh_parent_callingchild01, VO.hh_parent_callingchild02, VO.hh_parent_callingchild03];
        foreach (var (kid, call) in home.kids.Zip(calls))
        {
            Sound.PlayIfIdle(call, driver.Transform);
            driver.CallingAnimation(liftAmount: 1);
            yield return Wait.Seconds(CallTime);
            driver.CallingAnimation(liftAmount: 0);
            driver.WhenIdle(driver.TurnToCamera);
            kid.StartTask(task => ComeOutAndPlay(task, kid));
            yield return Wait.Seconds(PauseBetweenChildren);
        }
        var homeWorkingParent = home.HomeWorkingParent;
        yield return homeWorkingParent.StartTask(homeWorkingParent.LeaveHouse).WaitForEnd();
    }

    Wait ThrowMugIntoCar()
    {
        const float FlightSeconds = .6f;
        home.coffeeMug.Detach();
        var mug = home.coffeeMug.Transform;
        var start = mug.Position;
        Sound.PlayIfIdle(SFX.hh_swish_small, mug);
        return home.Over(FlightSeconds, progress =>
            mug.Position = Curves.GetThrowPosition(start, home.carMugAttachPoint.Transform.Position, height: 1.2f, progress));
    }

    /// <summary>
    /// Coroutine that makes a kid come out of the house and play. The second kid runs with the dog, and the youngest visits the cat and a
    /// flower.
    /// </summary>
    IEnumerator<Wait> ComeOutAndPlay(FigureTask task, Tottle_ADAY kid)
    {
        yield return Wait.For(kid.LeaveHouse(task));
        if (kid == DogLover) LetDogRunAlong();
        yield return Wait.For(kid == Youngest ? VisitCatAndFlower(task, kid) : kid.RunAround(task));
    }

    void LetDogRunAlong()
    {
        if (home.pets.dog is { IsDragging: false } dog) dog.StartTask(task => dog.RunWithChildren(task, delay: 0));
    }

    IEnumerator<Wait> VisitCatAndFlower(FigureTask task, Tottle_ADAY kid)
    {
        yield return task.Seek(home.pets.cat.Transform, stoppingDistance: 1);
        yield return Wait.Seconds(2);
        // The child walks around the car, which is between the cat and the flower.
        yield return task.Seek(home.flowerSpot, stoppingDistance: .3f);
        yield return task.Seek(home.flower, stoppingDistance: 1);
        Sound.PlayIfIdle(VO.hh_tottle_sniffing, kid.Transform);
    }
}
