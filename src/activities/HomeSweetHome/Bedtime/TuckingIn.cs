namespace Mobbi.HomeSweetHome;

/// <summary>
/// Scripted sequence in which the parents tuck the kids in. The father sings a lullaby, the mother reads a story, and then both return to
/// their stools.
/// </summary>
sealed class TuckingIn(SceneController_GBTB home, BedtimeMusic music)
{
    /// <summary>Duration of a parent's jump onto a seat, in seconds.</summary>
    const float JumpTime = .4f;

    Adult_GBTB Mom => home.mom;

    Adult_GBTB Dad => home.dad;

    public IEnumerator<Wait> TuckKidsBackIn()
    {
        Dad.StartTask(SingLullaby);
        var walk = Mom.StartTask(SitDownToRead);
        yield return Wait.Until(() => !walk.IsRunning && Array.TrueForAll(home.Kids, static kid => kid.IsInBed));
        Mom.AttachToPoint(home.couch);
        music.ReadStory();
        yield return Wait.Seconds(3);
        foreach (var kid in home.Kids) kid.PutKidToSleep();
        yield return Wait.Seconds(6.6f);
        music.End();
        Dad.StartTask(task => GoBack(task, Dad, home.stool1Jump, home.stool1));
        Mom.StartTask(task => GoBack(task, Mom, home.stool2Jump, home.stool2));
    }

    IEnumerator<Wait> SingLullaby(FigureTask task)
    {
        Dad.Detach();
        yield return task.Seek(home.lullaby, stoppingDistance: .05f);
        yield return task.TurnTo(Camera.GetCameraOf(home).Transform);
        Dad.SetTemporaryObjectOfInterest(home.kid2.HeadTransform, SceneController_GBTB.LookTime, overrideCurrent: true);
        music.PlayGuitar(SFX.hh_gbtb_instrumental_loop);
    }

    IEnumerator<Wait> SitDownToRead(FigureTask task)
    {
        Mom.Detach();
        yield return task.Seek(home.couchJump, stoppingDistance: .05f);
        yield return task.JumpOnto(home.couch, JumpTime);
    }

    IEnumerator<Wait> GoBack(FigureTask task, Adult_GBTB parent, AttachPoint jumpPoint, AttachPoint stool)
    {
        // Only the mother is sitting, in the armchair.
        if (parent.IsAttached) yield return task.HopTo(() => home.couchJump, duration: .3f);
        yield return task.Seek(jumpPoint.Transform, stoppingDistance: .05f);
        yield return task.JumpOnto(stool, JumpTime);
        if (parent == Dad) home.ParentsFallInLove();
    }
}
