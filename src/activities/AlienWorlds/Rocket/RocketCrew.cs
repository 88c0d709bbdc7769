namespace Mobbi.SpaceShuttle;

/// <summary>The rocket's crew of two astronauts, and their actions during landing and launch.</summary>
sealed class RocketCrew(RocketLauncher_RCKT launcher)
{
    /// <summary>Margin around the screen within which an astronaut still counts as visible, in units.</summary>
    const float EdgeMargin = .5f;

    AstronautTottle[] Astronauts => launcher.Astronauts;

    /// <summary>Makes the astronauts walk back on-screen whenever the player has dragged them off-screen.</summary>
    public void KeepOnScreen()
    {
        foreach (var astronaut in Astronauts) astronaut.OnVisibilityChanged += HandleVisibilityChange;
    }

    void HandleVisibilityChange(MobbiTottle figure, bool isVisible)
    {
        if (isVisible || launcher.IsAway || launcher.rocketState is RocketState.Launched or RocketState.Idle) return;
        var astronaut = (AstronautTottle)figure;
        astronaut.WhenIdle(() =>
        {
            bool isInView = Camera.GetCameraOf(launcher).IsInView(astronaut.Transform.Position, EdgeMargin);
            if (!astronaut.IsAttached && !isInView) astronaut.StartTask(ReturnToLandingPoint);
        });
    }

    IEnumerator<Wait> ReturnToLandingPoint(FigureTask task)
    {
        yield return task.Seek(GetLandingPoint((AstronautTottle)task.Figure), stoppingDistance: .3f);
        yield return task.PlayGesture(task.Figure.WaveAtCamera);
    }

    Transform GetLandingPoint(AstronautTottle astronaut) =>
        astronaut == launcher.astronautFigMale ? launcher.figMaleLandPoint : launcher.figFemaleLandPoint;

    /// <summary>Seats the astronauts in the first rocket.</summary>
    public void BoardFirstRocket()
    {
        launcher.astronautFigMale.AttachToPoint(launcher.figMaleStartPoint);
        launcher.astronautFigFemale.AttachToPoint(launcher.figFemaleStartPoint);
    }

    /// <summary>Disables touch for the astronauts, and cancels any drags in progress.</summary>
    public void Lock()
    {
        foreach (var astronaut in Astronauts)
        {
            astronaut.CancelDrag();
            astronaut.IsTouchable = false;
        }
    }

    /// <summary>Places the astronauts who are not in the rocket on the ground, where they wait for its landing.</summary>
    public void AwaitLanding()
    {
        foreach (var astronaut in Astronauts)
        {
            if (astronaut.IsAttached) continue;
            astronaut.TrySetState(new IdleState());
            astronaut.Transform.SetPose(GetLandingPoint(astronaut).Position, MobbiTottle.FacingCamera);
        }
    }

    /// <summary>Makes the astronauts jump off the landed rocket, and enables touch for them again.</summary>
    public void Disembark()
    {
        foreach (var astronaut in Astronauts)
        {
            astronaut.IsTouchable = true;
            if (astronaut.IsAttached) astronaut.JumpOffRocket(GetLandingPoint(astronaut));
        }
    }

    /// <summary>Plays the astronauts' reactions to the launch. Those in the rocket cheer, and the others follow it into space.</summary>
    public void JoinLaunch()
    {
        foreach (var astronaut in Astronauts)
        {
            if (astronaut.IsAttached) astronaut.Celebrate();
            else astronaut.JumpToSpaceWithTheRocket();
        }
    }
}
