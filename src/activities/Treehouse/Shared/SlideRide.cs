namespace Mobbi.Treehouse;

/// <summary>A figure's ride down a slide. The figure hops on, slides down, bounces at the end and walks away.</summary>
sealed class SlideRide(Tottle_TH figure, SlideSystem_TH slide)
{
    const float SlideSeconds = .75f;
    const float HopSeconds = .25f;

    /// <summary>Distance from the end of the slide to the figure's landing spot, in units.</summary>
    const float LandingDistance = 3;

    Transform Transform => figure.Transform;

    public IEnumerator<Wait> SlideDown(FigureTask task)
    {
        yield return task.HopTo(() => slide.startSlidePoint, HopSeconds, height: .3f);
        Sound.PlayIfIdle(SFX.th_mobbi_playground_slide, Transform);
        yield return task.Step(Slide);
        Sound.PlayIfIdle(SFX.th_mobbi_playground_slide_down_colide, Transform);
        var landing = (Transform.Position + Transform.Forward * LandingDistance) with { Y = figure.groundLevel };
        yield return task.Step(onComplete => Bounce(landing, onComplete));
        if (figure.slideReachPoint is null) yield break;
        yield return task.Seek(figure.slideReachPoint, stoppingDistance: .02f);
        yield return task.TurnTo(Camera.GetCameraOf(figure).Transform);
    }

    bool Slide(Action onComplete)
    {
        slide.SlideAlongPath(figure, SlideSeconds, onComplete);
        return true;
    }

    bool Bounce(Vector3 landing, Action onComplete) =>
        figure.TrySetState(new BounceOnButtState(landing, onComplete, figure.bounceOnButtMult, figure.bouncOnButtCurve));
}
