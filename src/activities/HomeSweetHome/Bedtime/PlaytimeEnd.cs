using static Mobbi.HomeSweetHome.FunBall;

namespace Mobbi.HomeSweetHome;

/// <summary>Ends playtime when the parents notice that the kids are up: everyone is startled, and the kids run back to bed.</summary>
sealed class PlaytimeEnd(SceneController_GBTB home, BedtimeMusic music)
{
    public void SendKidsToBed()
    {
        StopPlaying();
        AlarmParents();
        PutKidBackToBed(home.kid1, home.bed1Jump);
        PutKidBackToBed(home.kid2, home.bed2Jump);
    }

    void StopPlaying()
    {
        foreach (var kid in home.Kids)
        {
            kid.CancelDrag();
            // Prevents a child who is about to get up from doing so.
            kid.ClearWhenIdleActions();
        }
        home.SetPlaytime(false);
    }

    void AlarmParents()
    {
        home.loveHearts.Stop();
        home.starlight.Off();
        music.End();
        Sound.PlayIfIdle(VO.character_gasp, home.mom.Transform);
        home.mom.Alarm(home.stool2Jump, home.kid1.HeadTransform);
        home.dad.Alarm(home.stool1Jump, home.kid2.HeadTransform);
    }

    void PutKidBackToBed(Child_GBTB kid, Transform jumpPoint)
    {
        if (kid.IsInBed)
        {
            kid.PutInBed();
            ThrowToysAway();
            return;
        }
        Sound.PlayIfIdle(VO.character_laugh, kid.Transform);
        kid.DropBall();
        kid.StopFleeing();
        kid.StartTask(task => kid.RunBackToBed(task, jumpPoint));
    }

    // Makes a child who is still in bed throw away the toys, which would be in the way.
    void ThrowToysAway()
    {
        foreach (var toy in home.Toys)
        {
            if (toy.State != BallState.OffScreen) toy.ThrowTo(home.hotZoneBorder.Position, chanceOfMisthrow: 0);
        }
    }
}
