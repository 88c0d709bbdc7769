namespace Mobbi.Farm;

/// <summary>Movements of the sun and moon. They swap at dusk and dawn, and slide when the player moves to another scene.</summary>
sealed class SunAndMoon(DayNightCycle cycle)
{
    const float SwapSeconds = 1.8f;
    const float SlideSeconds = .75f;
    const float BobSeconds = .6f;

    Coroutine? slide;
    Coroutine? swap;
    bool inTransition;

    // Position at which the rising sun or moon will arrive. Slides if the player moves on in the meantime.
    Vector3 destination;

    /// <summary>Swaps the sun and the moon, so that the one for the current time of day rises.</summary>
    /// <param name="onRevealed">Called with the sun or moon when it has risen.</param>
    public void StartSwap(Action<Transform> onRevealed)
    {
        slide?.Stop();
        destination = cycle.VisiblePosition;
        cycle.Restart(ref swap, Swap(onRevealed));
    }

    /// <summary>Slides the sun or moon to its position for the current scene. During a swap, slides only its destination.</summary>
    public void SlideToVisiblePosition()
    {
        var body = cycle.VisibleBody;
        var from = inTransition ? destination : body.LocalPosition;
        var to = cycle.VisiblePosition;
        cycle.Over(ref slide, SlideSeconds, t =>
        {
            destination = Vector3.Lerp(from, to, t);
            if (!inTransition) body.LocalPosition = destination;
        });
    }

    IEnumerator<Wait> Swap(Action<Transform> onRevealed)
    {
        inTransition = true;
        yield return Wait.Seconds(DayNightCycle.ChangeDelay);

        Transform rising = cycle.VisibleBody;
        Transform setting = rising == cycle.sun ? cycle.moon : cycle.sun;
        Vector3 risingStart = rising.LocalPosition;
        Vector3 settingStart = setting.LocalPosition;
        yield return cycle.Over(SwapSeconds, t =>
        {
            rising.LocalPosition = Vector3.Lerp(risingStart, destination, t);
            setting.LocalPosition = Vector3.Lerp(settingStart, cycle.hiddenSkyPosition.LocalPosition, t);
        });

        yield return cycle.Over(BobSeconds, t => rising.LocalPosition = destination.Add(y: -.5f * cycle.rotationCurve.Evaluate(t)));
        inTransition = false;
        onRevealed(rising);
    }
}
