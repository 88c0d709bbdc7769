namespace Mobbi.ConstructionSite;

/// <summary>Star that rewards the player for a finished house. It appears at the centre of the screen, pulses, and flies off.</summary>
sealed class StarAward(BuildItUIController ui)
{
    const float AppearSeconds = 1.2f;
    const float PulseSeconds = 5;
    const float CollectSeconds = .5f;

    /// <summary>Distance that the star rises while it shrinks away, in canvas pixels.</summary>
    const float RiseDistance = 600;

    int starsCollected;

    Transform Star => ui.collectedStar;

    /// <summary>Coroutine that presents the star with confetti, and then starts the next house.</summary>
    public IEnumerator<Wait> Present()
    {
        var game = ui.buildItController;
        ui.collectedStarBackground.Object.IsActive = true;
        game.PlayAudio(ui.starAppearClip);
        ui.RunCoroutine(EnableConfetti());
        yield return Appear();
        game.PlayAudio(ui.ooohClip);
        yield return Pulse();
        game.PlayAudio(ui.collectedStarProgress[starsCollected % ui.collectedStarProgress.Length]);
        starsCollected++;
        yield return CollectStar();
        ui.collectedStarBackground.Object.IsActive = false;
        game.CreateNewBuild();
    }

    /// <summary>Spins the star when the player taps it.</summary>
    public void Spin()
    {
        Tweening.CompleteNow(Star);
        Star.SpinBy(new(0, 0, -360), seconds: .6f);
        ui.buildItController.PlayAudio(ui.starTapClip);
    }

    IEnumerator<Wait> EnableConfetti()
    {
        const int ConfettiPerCannon = 60;
        foreach (float pause in new[] { 0, 1.55f, 1.3f })
        {
            if (pause > 0) yield return Wait.Seconds(pause);
            ui.buildItController.PlayAudio(ui.confettiClip);
            foreach (var cannon in ui.confetti) cannon.Emit(ConfettiPerCannon);
        }
    }

    Coroutine Appear() => ui.Over(AppearSeconds, progress =>
    {
        float height = ui.arcCurve.Evaluate(progress);
        Star.LocalPosition = new(0, height, 0);
        Star.LocalScale = new(progress + height);
    });

    Coroutine Pulse() => ui.Over(PulseSeconds, progress => Star.LocalScale = new(1 + .06f * Curves.SineWave(progress, 4)));

    Coroutine CollectStar() => ui.Over(CollectSeconds, progress =>
    {
        Star.LocalPosition = new(0, RiseDistance * progress, 0);
        Star.LocalScale = new(1 - progress);
    });
}
