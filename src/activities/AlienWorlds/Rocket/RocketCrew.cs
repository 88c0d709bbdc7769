namespace Mobbi.SpaceShuttle;

/// <summary>The two astronauts during the landing and the launch of the rocket. Each of them has a landing point on the ground.</summary>
sealed class RocketCrew(RocketLauncher_RCKT launcher)
{
    /// <summary>Distance outside the view within which an astronaut still counts as visible, in units.</summary>
    const float EdgeMargin = .5f;

    AstronautTottle[] Astronauts => launcher.Astronauts;

    /// <summary>Makes astronauts return when the player has dragged them off the screen.</summary>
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

    /// <summary>Puts the astronauts into the first rocket.</summary>
    public void BoardFirstRocket()
    {
        launcher.astronautFigMale.AttachToPoint(launcher.figMaleStartPoint);
        launcher.astronautFigFemale.AttachToPoint(launcher.figFemaleStartPoint);
    }

    /// <summary>Prevents the player from touching the astronauts, and cancels current drags.</summary>
    public void Lock()
    {
        foreach (var astronaut in Astronauts)
        {
            astronaut.CancelDrag();
            astronaut.IsTouchable = false;
        }
    }

    /// <summary>Puts astronauts who are not in the rocket on the ground, where they wait for its landing.</summary>
    public void AwaitLanding()
    {
        foreach (var astronaut in Astronauts)
        {
            if (astronaut.IsAttached) continue;
            astronaut.TrySetState(new IdleState());
            astronaut.Transform.SetPose(GetLandingPoint(astronaut).Position, MobbiTottle.FacingCamera);
        }
    }

    /// <summary>Makes the astronauts jump off the landed rocket. From then on, the player can touch them.</summary>
    public void Disembark()
    {
        foreach (var astronaut in Astronauts)
        {
            astronaut.IsTouchable = true;
            if (astronaut.IsAttached) astronaut.JumpOffRocket(GetLandingPoint(astronaut));
        }
    }

    /// <summary>Makes seated astronauts cheer about the launch. The others jump, and join the rocket in space.</summary>
    public void JoinLaunch()
    {
        foreach (var astronaut in Astronauts)
        {
            if (astronaut.IsAttached) astronaut.Celebrate();
            else astronaut.JumpToSpaceWithTheRocket();
        }
    }
}
