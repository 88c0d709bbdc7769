namespace Mobbi.HomeSweetHome;

/// <summary>
/// Events in the morning: the driver comes out of the house and calls the children one by one, and they play in the garden. The other
/// parent comes last.
/// </summary>
sealed class MorningStory(SceneController_ADAY home)
{
    public IEnumerator<Wait> MorningRoutine()
    {
        home.car.ChargeCar();
        Sound.PlayIfIdle(SFX.hh_mobbi_rooster);
        foreach (var pet in home.pets.AllPets) pet.OpenEyes();
        var driver = home.OfficeParent;
        home.PlaceMug(driver.Object.Require(HoldSockets.RightHand).Require<PropHoldPoint>());
        yield return driver.StartTask(driver.ComeToCar).WaitForEnd();
        home.PlaceMug(home.carMugAttachPoint);
        string[] calls = [VO.hh_parent_callingchild01, VO.hh_parent_callingchild02, VO.hh_parent_callingchild03];
        foreach (var (kid, call) in home.kids.Zip(calls))
        {
            Sound.PlayIfIdle(call, driver.Transform);
            driver.CallingAnimation(liftAmount: 1);
            yield return Wait.Seconds(1);
            driver.CallingAnimation(liftAmount: 0);
            driver.WhenIdle(driver.TurnToCamera);
            kid.StartTask(task => ComeOutAndPlay(task, kid));
            yield return Wait.Seconds(2.4f);
        }
        var homeWorkingParent = home.HomeWorkingParent;
        yield return homeWorkingParent.StartTask(homeWorkingParent.LeaveHouse).WaitForEnd();
    }

    /// <summary>
    /// Coroutine of a child in the morning. The second child runs with the dog, and the youngest child visits the cat and a flower.
    /// </summary>
    IEnumerator<Wait> ComeOutAndPlay(FigureTask task, Tottle_ADAY kid)
    {
        var dogLover = home.kids[1];
        var youngest = home.kids[2];
        yield return Wait.For(kid.LeaveHouse(task));
        if (kid == youngest)
        {
            yield return Wait.For(VisitCatAndFlower(task, kid));
            yield break;
        }
        if (kid == dogLover && home.pets.dog is { IsDragging: false } dog) dog.StartTask(run => dog.RunWithChildren(run, delay: 0));
        yield return Wait.For(kid.RunAbout(task));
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
