namespace Mobbi.RescueAdventure;

/// <summary>Behaviour of the police dog while the robber cannot run: it runs to him and barks until it loses interest.</summary>
sealed class BarkingAtRobber(PoliceDog dog)
{
    /// <summary>Minimum distance from the edge of the screen at which the dog barks, in units.</summary>
    const float ScreenMargin = 1;

    /// <summary>Maximum distance from the robber at which the dog barks, in units.</summary>
    const float BarkingDistance = 2.25f;

    /// <summary>
    /// Maximum angle between the dog's facing direction and the direction to the robber at which the dog barks, in degrees.
    /// </summary>
    const float MaxFacingError = 10;

    /// <summary>Number of barks at a robber in jail after which the dog loses interest.</summary>
    const int MaxBarks = 3;

    float turnVelocity;

    Robber Robber => dog.robber;

    Transform Body => dog.Transform;

    /// <summary>Makes the dog run to the nearest position from which it can bark at the robber.</summary>
    public IEnumerator<Wait> RunToRobber()
    {
        while (!Robber.IsFree() && GetDistanceToBarkingPlace() != 0)
        {
            RunToBarkingPlace();
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Makes the dog bark at the robber until it loses interest, or the robber can run again.</summary>
    public IEnumerator<Wait> BarkRepeatedly()
    {
        int barkCount = 0;
        while (ShouldBark(barkCount))
        {
            dog.SetTemporaryObjectOfInterest(Robber.Transform, barkCount + 3, overrideCurrent: false);
            yield return Wait.For(FaceRobber());
            if (Robber.IsFree()) yield break;
            dog.SetTriggerBriefly("Bark", resetAfter: .3f);
            dog.PlayOnce(dog.barkClip);
            barkCount++;
            yield return Wait.Seconds(GetPauseAfterBark(barkCount));
        }
    }

    IEnumerator<Wait> FaceRobber()
    {
        while (!Robber.IsFree() && IsTurnedAwayFromRobber())
        {
            TurnToRobber();
            yield return Wait.NextFrame;
        }
        dog.CurrentWalkSpeed = 0;
    }

    /// <summary>
    /// Returns whether the dog should bark at the robber again: the robber cannot run, and the dog has not lost interest yet.
    /// </summary>
    bool ShouldBark(int previousBarks)
    {
        bool hasLostInterest = Robber.IsInJail && previousBarks >= MaxBarks;
        return !Robber.IsFree() && !hasLostInterest;
    }

    /// <summary>Returns a random pause after a bark, in seconds. It tends to get longer with each bark.</summary>
    static float GetPauseAfterBark(int barkCount)
    {
        float random = GameRandom.NextValue;
        return Math.Clamp((1 - random * random) * (barkCount + 1), .5f, 10);
    }

    /// <summary>
    /// Returns the x offset from the dog to the nearest position on the screen from which it can bark at the robber, or 0 if it is already
    /// there.
    /// </summary>
    float GetDistanceToBarkingPlace()
    {
        var camera = Camera.GetCameraOf(dog);
        float x = Body.Position.X;
        if (!camera.IsInView(Body.Position, ScreenMargin)) return camera.Transform.Position.X - x;
        float distance = Robber.Transform.Position.X - x;
        return MathF.Abs(distance) > BarkingDistance ? distance : 0;
    }

    /// <summary>Moves the dog for one frame towards the position from which it can bark.</summary>
    void RunToBarkingPlace()
    {
        dog.CurrentWalkSpeed = dog.RunSpeed;
        var direction = new Vector3(MathF.Sign(GetDistanceToBarkingPlace()), 0, 0);
        Body.Rotation = Angle.LookRotation(direction);
        Body.Position += direction * (dog.RunSpeed * Time.Delta);
    }

    bool IsTurnedAwayFromRobber() => Angle.Between(Body.Forward with { Y = 0 }, GetDirectionToRobber()) > MaxFacingError;

    /// <summary>Turns the dog towards the robber for one frame.</summary>
    void TurnToRobber()
    {
        dog.CurrentWalkSpeed = dog.walkMaxSpeed;
        var targetRotation = Angle.LookRotation(GetDirectionToRobber());
        Body.Rotation = GeometryClasses.SmoothDampRotation(Body.Rotation, targetRotation, ref turnVelocity, dog.turnSmoothTime);
    }

    Vector3 GetDirectionToRobber() => (Robber.Transform.Position - Body.Position).With(y: 0);
}
