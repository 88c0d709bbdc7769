namespace Mobbi.SummerAdventure;

/// <summary>Ride of a conga dancer down the leaf slide, with a bounce at the end.</summary>
static class SlideRide
{
    /// <summary>Makes the dancer ride down the slide, bounce off its end and run off-screen.</summary>
    public static IEnumerator<Wait> GoDownSlide(this CongaAnimal dancer, SlideAttachPoint slide, CongaExit exit)
    {
        const float RestTime = .4f;
        const float HighBounceProbability = .3f;
        var game = CongaVineSceneController.Instance;
        while (!dancer.IsIdle) yield return Wait.NextFrame;
        game.PlayAudio(CongaVineSceneController.AudioID.CE_SlideDown);
        bool isDown = false;
        yield return Wait.For(dancer.Enter(new FollowPathSlidingState(slide.path, () => isDown = true)));
        while (!isDown) yield return Wait.NextFrame;
        game.PlaySoundGroup(CongaVineSceneController.AudioID.SG_SlideBoing);
        bool isHigh = GameRandom.Happens(HighBounceProbability);
        bool hasBounced = false;
        yield return Wait.For(dancer.Enter(
            new ButtBounce(slide.startSeekPoint.Position, slide.jumpCurve, isHigh, () => hasBounced = true)));
        while (!hasBounced) yield return Wait.NextFrame;
        yield return Wait.Seconds(RestTime);
        yield return Wait.For(exit.WalkOff());
    }
}
