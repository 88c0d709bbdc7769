namespace Mobbi.SpaceExplorers;

/// <summary>Celebration of an astronaut after a flag has been planted: a cheer towards the player, then a high leap with a spin.</summary>
sealed class AstronautCelebration(WalkingAstronaut astronaut, BodyTurn turn)
{
    const float CheerSeconds = 2;
    const float LeapSeconds = 1.6f;
    const float LeapHeight = 1.3f;

    /// <summary>Minimum distance between the celebrating astronaut and the screen edges, in units.</summary>
    const float ScreenMargin = 1.5f;

    /// <summary>Coroutine that plays the celebration, after moving the astronaut on-screen if necessary.</summary>
    public IEnumerator<Wait> Play()
    {
        var camera = Camera.GetCameraOf(astronaut);
        astronaut.StandStill();
        turn.FaceCamera();
        astronaut.SetExpression(HumanExpression.Laughing2, seconds: 4.5f);
        astronaut.LookAt(camera.Transform, seconds: 3);
        float x = camera.ClampToView(astronaut.Transform.Position, ScreenMargin).X;
        var ground = PlanetLoop.GetPointOnGround(x, astronaut.lane);
        yield return MoveOntoScreen(ground);
        astronaut.Trigger("Celebrate");
        yield return Wait.Seconds(CheerSeconds);
        yield return LeapAndSpin(ground);
        astronaut.animator.SetFloat("leap", 0);
    }

    Coroutine MoveOntoScreen(Vector3 ground)
    {
        const float Seconds = .3f;
        var transform = astronaut.Transform;
        return astronaut.Over(Seconds, progress => transform.Position = Vector3.Lerp(transform.Position, ground, progress));
    }

    Coroutine LeapAndSpin(Vector3 ground)
    {
        Sound.RaiseEvent("Astronaut_Jump", astronaut.Transform);
        astronaut.animator.SetFloat("leap", 2);
        turn.Spin(LeapSeconds, startYaw: BodyTurn.CameraYaw);
        return astronaut.Over(LeapSeconds,
            progress => astronaut.Transform.Position = ground + new Vector3(0, LeapHeight * MathF.Sin(progress * MathF.PI), 0));
    }
}
