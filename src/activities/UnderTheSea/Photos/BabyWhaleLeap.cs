namespace Mobbi.UnderTheSea;

/// <summary>The baby whale's leap out of the water, with a wink at the highest point.</summary>
sealed class BabyWhaleLeap(BabyWhaleCameo babyWhale)
{
    static SnapHappySeaController Sea => SnapHappySeaController.Instance;

    Transform Transform => babyWhale.Transform;

    public IEnumerator<Wait> Play()
    {
        float landingSide = -Transform.GetFacingSide();
        yield return Wait.For(SwimUpToSurface());
        yield return Wait.For(LeapIntoAir());
        yield return Wait.For(FallBack());
        Sea.SplashAt(Transform.Position.Add(x: landingSide * .6f));
        Sea.Play(babyWhale.waterJumpIn);
        yield return Wait.For(DiveDown());
    }

    IEnumerator<Wait> SwimUpToSurface()
    {
        // Upward speed per unit of distance to the surface. The baby whale therefore slows down as it approaches the surface.
        const float SpeedPerDistance = 2.5f;
        const float MinDistance = .4f;
        const float MaxDistance = 2.45f;
        var surfacePoint = Transform.Position with { Y = BabyWhaleCameo.surfaceLevel };
        var upwardRotation = Swimming.GetSideViewRotation(Transform.GetFacingSide(), pitch: -90);
        float depth = BabyWhaleCameo.surfaceLevel - Transform.Position.Y;
        babyWhale.SetTrailDensity(BabyWhaleCameo.DenseTrail);
        Sea.Play(babyWhale.befroreWaterJumpOut);
        while (Transform.Position.Y < BabyWhaleCameo.surfaceLevel)
        {
            babyWhale.TurnTowards(upwardRotation, seconds: .4f);
            float distance = Vector3.Distance(Transform.Position, surfacePoint);
            Transform.MoveForward(SpeedPerDistance * Math.Clamp(distance, MinDistance, MaxDistance));
            yield return Wait.NextFrame;
        }
        Sea.SplashAt(Transform.Position);
        Sea.water.Splash(Transform.Position + Transform.Forward, new(0, depth));
        Sea.Play(babyWhale.waterJumpOut);
        babyWhale.SetTrailDensity(0);
    }

    IEnumerator<Wait> LeapIntoAir()
    {
        const float LeapSpeed = 2.5f, PeakSpeed = 1;
        const float LeapHeight = 3;
        const float HoverHeight = .4f;
        const float HoverSeconds = .3f;
        float peak = Transform.Position.Y + LeapHeight;
        float speed = LeapSpeed;
        while (Transform.Position.Y < peak)
        {
            RiseAndTilt(2 * speed, degreesPerFrame: 4);
            Sea.ZoomFocus(Transform.Position, distance: 20, duration: 1);
            yield return Wait.NextFrame;
            speed = speed.MoveToward(PeakSpeed, Time.Delta);
        }
        yield return babyWhale.Over(HoverSeconds, _ => RiseAndTilt(HoverHeight / HoverSeconds, degreesPerFrame: 1));
        babyWhale.EyeWink(.6f);
        yield return Wait.Seconds(.65f);
    }

    IEnumerator<Wait> FallBack()
    {
        while (Transform.Position.Y > BabyWhaleCameo.surfaceLevel)
        {
            RiseAndTilt(speed: -6, degreesPerFrame: 1);
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> DiveDown()
    {
        const float DiveSpeed = 3, LevellingSpeed = 2.5f;
        const float LevellingHeight = 1.5f;
        var target = Sea.babyWhalePositions.GetNearestPosition(Transform.Position);
        float speed = DiveSpeed;
        while (Transform.Position.Y > Sea.babyWhalePositions[0].Position.Y + LevellingHeight)
        {
            babyWhale.TurnTowards(Transform.GetHeading(target - Transform.Position), seconds: .75f);
            Transform.MoveForward(speed);
            yield return Wait.NextFrame;
            speed = speed.MoveToward(LevellingSpeed, Time.Delta);
        }
    }

    /// <summary>Moves the baby whale up and tilts it backwards for one frame.</summary>
    /// <param name="speed">Upward speed, in units per second. Negative when falling.</param>
    /// <param name="degreesPerFrame">Backward tilt for this frame, in degrees.</param>
    void RiseAndTilt(float speed, float degreesPerFrame)
    {
        Transform.Position += new Vector3(0, speed * Time.Delta, 0);
        Transform.Rotate(x: -degreesPerFrame);
    }
}
